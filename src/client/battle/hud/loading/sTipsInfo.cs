namespace Veylorn;

/// <summary>A tip for loading screens, and where it fits.</summary>
public sealed partial class sTipsInfo
{
    public int index;
    public bool raid, raidanger, newRaid, newRaidAnger, cover, mopup, mission, fixedhelper, casino, conquest, bigfield;
    public bool totalwar, uzu, v4quest, universe, tower, towerEx, speedrun, duelgate;
    public int[]? disp_block;
    /// <summary>Story numbers of the third generation's main story, by hero.</summary>
    public int[]? main_heri, main_ari, main_esha, main_sere, main_ama;
    public int[]? eneset, town, area;
    public string text = "", title = "";
    public int chara;
    /// <summary>When the tip is shown; 0 or less for an open side.</summary>
    public int startTime, endTime;

    public bool IsInValidPeriod(int now) => (startTime <= 0 || now >= startTime) && (endTime <= 0 || now <= endTime);
}
