/*
 * Names the motions and voices that belong to one v_motionid, and builds the full voice name for a
 * home motion.
 */
namespace Veylorn;

/// <summary>How a character moves and speaks at home and on a search.</summary>
public sealed class VignetteMotionData
{
    public enum HomeMotionType { Home_01, Home_02, Home_03, Favor_01, Favor_02, Favor_03, Max }

    public int v_motionid;
    public string home_idle = "";
    public string home_01 = "", home_02 = "", home_03 = "", home_04 = "", home_05 = "", home_06 = "";
    public string voice_01 = "", voice_02 = "", voice_03 = "", voice_04 = "", voice_05 = "", voice_06 = "";
    public string tansaku_walk = "", tansaku_end = "";

    /// <summary>
    /// Favor motions continue the numbering, so Favor_01 takes voice_04. With charaId 42 and a
    /// voice of x the result is VOICE_00042_x; Max or an unset voice gives an empty string without
    /// the prefix.
    /// </summary>
    public string GetHomeVoice(HomeMotionType motionType, int charaId)
    {
        var voice = motionType switch
        {
            HomeMotionType.Home_01 => voice_01,
            HomeMotionType.Home_02 => voice_02,
            HomeMotionType.Home_03 => voice_03,
            HomeMotionType.Favor_01 => voice_04,
            HomeMotionType.Favor_02 => voice_05,
            HomeMotionType.Favor_03 => voice_06,
            _ => "",
        };
        return string.IsNullOrEmpty(voice) ? "" : $"VOICE_{charaId:D5}_{voice}";
    }
}
