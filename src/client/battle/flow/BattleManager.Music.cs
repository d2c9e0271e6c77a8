/*
 * Picks the battle's cue table, requests its clips and keeps the fitting track playing.
 * ChooseMusic has to run first: it fills _bgmTable and _bBGMLoad through one of the two
 * initializeBGM methods, and UpdateBGM and FadeOutMusic do nothing while that flag is false. The
 * static methods take the battle's state as arguments and hand back table and flag as out
 * parameters, so they need no BattleManager. Loading and playing both ask ModeCues, so equal
 * arguments name the same pair.
 */
namespace Veylorn;

// The music follows the battle: its mode, and whether a boss is on the field.
public sealed partial class BattleManager
{
    const float MusicFade = 0.3f;

    sBattleBGM _bgmTable = Constants._battleBGMDefault;
    /// <summary>False for a player who has turned the music off.</summary>
    bool _bBGMLoad;

    /// <summary>Music whose licence has ended gives way to its replacement.</summary>
    public static int GetValidBattleBGM(int bgmId) =>
        DataManager.exSoundData.GetBtlBGMDeadlineData($"{bgmId}") is not { } deadline || daSound.IsUsableSound(deadline) ? bgmId
        : deadline.change.Length == 0 ? -1 : int.TryParse(deadline.change, out var other) ? other : 0;

    public static void initializeBGM(int bgmId, bool isTimeAttack, bool isRaid, bool isAngry, out sBattleBGM table, out bool loaded)
    {
        // An ended track without a replacement comes back as -1, and a replacement that is not a
        // number as 0. An id that has no table falls back to the default one.
        table = DataManager.getBttleBGMFromID(GetValidBattleBGM(bgmId)) ?? Constants._battleBGMDefault;
        // The boss and main pairs are requested along with the mode's own, because UpdateBGMCtrl
        // falls back on them in mid-battle.
        loaded = sub_initializeBGMBundleLoad(ModeCues(table, isTimeAttack, isRaid, isAngry), (table._bossIntro, table._bossLoop), (table._mainIntro, table._mainLoop));
    }

    public static void initializeBGM_NewRaid(bool isAngry, out sBattleBGM table, out bool loaded)
    {
        var usual = DataManager.getBttleBGMFromID(-1) ?? Constants._battleBGMDefault;
        // Without raid data the flag is false, so UpdateBGM plays nothing although the table is
        // filled.
        if (DataManager.gameinfo.new_raid is not { } raid)
        {
            (table, loaded) = (usual, false);
            return;
        }
        table = new()
        {
            _mainIntro = usual._mainIntro, _mainLoop = usual._mainLoop, _bossIntro = usual._bossIntro, _bossLoop = usual._bossLoop,
            _raidIntro = raid._battleBgmIntro, _raidLoop = raid._battleBgmLoop,
            _angerRaidIntro = raid._angerBattleBgmIntro, _angerRaidLoop = raid._angerBattleBgmLoop,
        };
        loaded = sub_initializeBGMBundleLoad(ModeCues(table, isTimeAttack: false, isRaid: true, isAngry));
    }

    /// <summary>Plays what fits; what plays already goes on.</summary>
    public static void UpdateBGMCtrl(sBattleBGM table, bool isTimeAttack, bool isRaid, bool isAngry, bool isBoss, float speed)
    {
        var cues = ModeCues(table, isTimeAttack, isRaid, isAngry);
        // The mode's cues go first, then the boss pair, then the main pair: a raid with its own
        // loop keeps it when a boss appears, and a boss without cues gets the main music.
        if (cues is ("", "") && isBoss)
            cues = (table._bossIntro, table._bossLoop);
        if (cues is ("", ""))
            cues = (table._mainIntro, table._mainLoop);
        if (cues.Loop.Length == 0)
            return;
        var music = SoundManager.GetBgmPlayer();
        if (cues.Intro.Length > 0)
            music.PlayIntroLoop(cues.Intro, cues.Loop, speed: speed);
        else
            music.Play(cues.Loop, speed: speed);
        if (music.GetPlaySpeed() != speed)
            music.changeSpeed(speed);
    }

    /// <summary>
    /// Time attack wins over raid, and anger counts only within a raid. The empty pair is what
    /// sends UpdateBGMCtrl to its fallbacks.
    /// </summary>
    static (string Intro, string Loop) ModeCues(sBattleBGM table, bool isTimeAttack, bool isRaid, bool isAngry) =>
        isTimeAttack ? (table._TAIntro, table._TALoop) : !isRaid ? ("", "")
        : isAngry ? (table._angerRaidIntro, table._angerRaidLoop) : (table._raidIntro, table._raidLoop);

    static bool sub_initializeBGMBundleLoad(params ReadOnlySpan<(string Intro, string Loop)> pairs)
    {
        // At volume zero no clip is requested, so false also warns that the clips may be missing.
        if (SoundManager.GetBgmPlayer().userBGMVolume <= 0)
            return false;
        foreach (var (intro, loop) in pairs)
            foreach (var cue in (string[])[intro, loop])
                if (!string.IsNullOrEmpty(cue))
                    AssetBundleManager.Get().LoadRequest(typeof(AudioClip), "Bundle/BGM", cue);
        return true;
    }

    void ChooseMusic()
    {
        if (IsNewRaid)
        {
            initializeBGM_NewRaid(isAngerRaid, out _bgmTable, out _bBGMLoad);
            return;
        }
        // Entry.bgm is checked here and again in initializeBGM, so a replacement whose own licence
        // has ended is replaced in turn.
        var id = LeadersMusic() ?? (Mode == BattleMode.DuelGate ? sBattleBGM.DuelGateBattleBGM : GetValidBattleBGM(Entry.bgm));
        initializeBGM(id, isBattleTimeAttack, IsRaid, isAngerRaid, out _bgmTable, out _bBGMLoad);
    }

    int? LeadersMusic()
    {
        if (LocalSettings.GetInt("CollaboBGMSetting") != 1 || IsSpParty || DataManager.quest.lastPlayedQuest is null || !Entry.IsEnableOverrideBgm
            || DataManager.user.player is not { } player || player.GetPartyForm(Entry.partyIdx) is not { mainForm: [var leader, ..] })
            return null;
        return DataManager.chara.get(player.GetCardIDByIndex(leader)) is { bgm: > 0 and var own }
            && DataManager.exSoundData.IsUsableSound(ExSoundData.SoundType.BattleBGM, $"{own}") ? own : null;
    }

    void UpdateBGM()
    {
        if (_bBGMLoad && !_enemyManager.isBattleDrama)
            UpdateBGMCtrl(_bgmTable, isBattleTimeAttack, IsRaid, isAngerRaid, _enemyManager.IsBossMode, speed: 1);
    }

    void FadeOutMusic()
    {
        if (_bBGMLoad)
            SoundManager.GetBgmPlayer().FadeOut(MusicFade);
    }
}
