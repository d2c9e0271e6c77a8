namespace Veylorn;

/// <summary>Videos that reward the player. A desktop has no service for them, so the game draws one itself when it runs its own server.</summary>
public static class VeylornAdMovie
{
    /// <summary>A server elsewhere would pay for something that no advertiser has paid for.</summary>
    public static bool HasStandIn { get; set; }

    public static void AdLoadStart() { }
    public static bool IsAdReady() => HasStandIn && !World.Find<PanelAdMovie>();

    /// <summary>False when no video starts; only a started one calls back, with whether it was watched to its end.</summary>
    public static bool PlayMovie(Action<bool> callback)
    {
        if (!IsAdReady() || World.Find<UiRoot>() is not { } root)
            return false;
        AdRewardUtil.SetAdTime();
        Resources.Instantiate<PanelAdMovie>(PanelAdMovie.TemplatePath, root.Object)!.Play(watched =>
        {
            AdRewardUtil.ClearAdTime();
            callback(watched);
        });
        return true;
    }
}
