/*
 * Holds fixed display texts and the bundle path of the how-to-play pages.
 */
namespace Veylorn;

public static class NewRaidUtils
{
    public const string EventName = "脅敵襲來";
    public const string HowToPlayTitle = "脅敵襲來的玩法";
    public const string HowToPlayBundlePath = "Bundle/NewRaid";
    public const string StaminaName = "魂力";
}
