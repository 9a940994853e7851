import ExpoModulesCore

/// Writes the preferences that the app shares with its extensions.
public class AppGroupModule: Module {
  public func definition() -> ModuleDefinition {
    Name("AppGroup")

    Function("set") { (suite: String, key: String, value: String) in
      UserDefaults(suiteName: suite)?.set(value, forKey: key)
    }
  }
}
