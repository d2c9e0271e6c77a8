namespace Veylorn;

/// <summary>The music of a battle: for each part of it a cue that plays once and one that repeats.</summary>
public sealed class sBattleBGM
{
    public const int DuelGateBattleBGM = 17;

    public int _bgmID;
    public string _mainIntro = "", _mainLoop = "";
    public string _bossIntro = "", _bossLoop = "";
    public string _raidIntro = "", _raidLoop = "";
    public string _TAIntro = "", _TALoop = "";
    public string _angerRaidIntro = "", _angerRaidLoop = "";
}
