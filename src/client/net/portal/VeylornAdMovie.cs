namespace Veylorn;

/// <summary>Videos that reward the player. No service offers any here, so none is ever ready.</summary>
public static class VeylornAdMovie
{
    public static void AdLoadStart() { }

    public static bool IsAdReady() => false;

    /// <summary>False when no video starts; only a started one calls back, with whether it was watched to its end.</summary>
    public static bool PlayMovie(Action<bool> callback) => false;
}
