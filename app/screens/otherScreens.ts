// A phone has all screens at hand.
import './allScreens';
