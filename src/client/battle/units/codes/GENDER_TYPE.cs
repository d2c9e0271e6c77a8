namespace Veylorn;

/// <summary>The kind of a unit's body. Only those have a name that look or sound unlike the rest.</summary>
public enum GENDER_TYPE { Golem = 10, Clawed = 12, Gel = 13, Clione = 16, Crab, Kraken, Metal, Butterfly, Bird, Giantbird, Dangan = 27, Bat, Frog }
