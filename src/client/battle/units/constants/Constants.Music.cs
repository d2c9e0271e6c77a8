namespace Veylorn;

public static partial class Constants
{
    /// <summary>For a battle whose music no table knows.</summary>
    public static readonly sBattleBGM _battleBGMDefault = new() { _mainLoop = "BGM_BATTLE_01_LOOP" };

    /// <summary>What a battle plays until the server's table of battle music is loaded.</summary>
    public static readonly sBattleBGM[] _battleBGMList =
    [
        new() { _bgmID = -2 },
        new()
        {
            _bgmID = -1,
            _mainLoop = "BGM_BATTLE_01_LOOP",
            _bossIntro = "BGM_BOSS_01_INTRO",
            _bossLoop = "BGM_BOSS_01_LOOP",
            _raidLoop = "BGM_BOSS_02",
            _TALoop = "BGM_CASINO_01",
            _angerRaidLoop = "BGM_BOSS_02",
        },
        new() { _bgmID = 7, _mainLoop = "BGM_BOSS_03" },
    ];
}
