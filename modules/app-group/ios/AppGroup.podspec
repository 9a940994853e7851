Pod::Spec.new do |s|
  s.name = 'AppGroup'
  s.version = '1.0.0'
  s.summary = 'Writes the preferences that the app shares with its extensions'
  s.author = 'Tuvo'
  s.homepage = 'https://tuvo.example'
  s.platforms = { :ios => '16.4' }
  s.source = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
  s.source_files = '*.swift'
end
