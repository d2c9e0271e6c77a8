/*
 * Takes the battle from the first check of its data to the moment the fight runs. OnStep calls
 * UpdateInit once, then UpdateLoading until everything is there, then Reveal when the countdown
 * ends; OnLate calls StartBattle once the tips are gone. Each step hands over by setting
 * battleSeq, so a step that did not set it would run again. ReadQuest settles the rules that
 * depend on quest and mode: continuing, time attack and the times to beat.
 */
namespace Veylorn;

// From the opening of the scene to the party's entry.
public sealed partial class BattleManager
{
    const float ReadySeconds = 3;
    const int PartToflaSeconds = 22, FullToflaSeconds = 13, LeastToflaSeconds = 2;

    QuestDigest? _quest;
    double _loadTime;
    /// <summary>
    /// Stays true where neither a quest nor the mode forbids continuing.
    /// </summary>
    bool _bCanContinue = true;
    // Hundredths of a second.
    int _BattleTime_Gold = -1, _BattleTime_Silver = -1, _BattleTime_Prov = -1, _TimeAttackBestTime, _runCountsUntil;

    /// <summary>The play time is the score.</summary>
    public bool isBattleTimeAttack { get; private set; }
    public bool isNPCBattle { get; private set; }
    public bool IsSpParty { get; private set; }
    public BattleDramaInfo[] BatleDramaArray { get; private set; } = [];

    void UpdateInit()
    {
        // OnStep does nothing in ReportWait, so the battle rests until the window's callback
        // leaves the scene. No asset has been requested by then.
        if (!BattleDataManager.IsPlayable())
        {
            battleSeq = eBattleSeq.ReportWait;
            SequenceManager.SetErrorWindow(_ => NextScene(false), "這場戰鬥的資料有誤，無法開始。", "OK");
            return;
        }
        // Taken before the request, so that UpdateLoading can subtract the whole loading time.
        _loadTime = Time.RealNow;
        RequestAssets();
        SequenceManager.ShowProgressIcon(true);
        if (Entry.isChanceDirection)
            _interfaceManager.ShowChanceDirection();
        else
            _interfaceManager.ShowTips();
        // Input stays off until StartBattle has put the party on the field.
        EnableInput(false);
        battleSeq = eBattleSeq.Loading;

        ReadQuest();
        // A boss_mana of 0 is passed on as 0; a missing rule or a negative value gives -1.
        Gui.setManaMax(Entry.rule is { boss_mana: >= 0 and var most } ? most : -1);
        ChooseMusic();
        RequestEventSounds();
        BatleDramaArray = Entry.condition?.battle_drama_param ?? [];
        DataManager.extraAbility.CreateActiveExtraAbilityListForBattle();
    }

    void ReadQuest()
    {
        var played = DataManager.quest.lastPlayedQuest;
        // Read from the last played quest in new raids too, unlike _quest below.
        IsSpParty = played?.GetSpParty() is not null;
        if (!IsNewRaid)
            _quest = played;
        if (_quest is not null)
        {
            (isNPCBattle, _bCanContinue, isBattleTimeAttack) = (DataManager.quest.IsExistFixedHelper(_quest.quest_id), !_quest.disable_continue, _quest.is_casino);
            if (_quest.casino_reward is { } reward)
                (_BattleTime_Gold, _BattleTime_Silver) = (reward.gold_time, reward.silver_time);
            // A strengthened party beats no record.
            if (_quest.is_casino && DataManager.user.player?.onStatusUpAffect != true)
                _TimeAttackBestTime = DataManager.quest.findCurrent(_quest.quest_id)?.time_record ?? 0;
        }
        // The mode has the last word, so this must follow the quest's block. The quest's flag
        // survives only through the last arm, which also takes a Conquest or RaidBoss battle whose
        // event data is missing.
        _bCanContinue = Mode switch
        {
            BattleMode.Conquest when DataManager.conquest.getCurrentCoquestEventData() is { } conquest => !conquest.disable_continue,
            BattleMode.RaidBoss when DataManager.gameinfo.raid is { } raid => !raid.disable_continue,
            BattleMode.Tower or BattleMode.DuelGate or BattleMode.SpeedRun or BattleMode.Uzu or BattleMode.NewRaidAngerBoss => false,
            _ => _bCanContinue,
        };
        if (Mode != BattleMode.SpeedRun)
            return;
        // Replaces what the quest has set. Without a selected run the border is -1 and the best
        // time 0.
        var run = DataManager.speedrun.GetSelectedInfo()?.speedrun_info;
        (isBattleTimeAttack, _BattleTime_Prov, _TimeAttackBestTime) = (true, run?.border_time ?? -1, run?.this_week_best_time ?? 0);
        _runCountsUntil = UtilSpeedrun.GetCountedUntil(DataManager.getServerTime());
    }

    void UpdateLoading()
    {
        // LoadRest is asked again at each step, but not before the tutorial has finished loading.
        if (_tutorial?.IsLoading() == true || !LoadRest())
            return;
        // The tip is to be read, but loading counts as reading time.
        _counter = ReadySeconds - (float)(Time.RealNow - _loadTime);
        // After 2 seconds of loading the counter holds 1; after 5 it holds -2, and the first
        // countdown step goes straight on to Reveal.
        battleSeq = eBattleSeq.BattleReady;
    }

    void Reveal()
    {
        Gui._guiCam.Clear = CameraClear.Depth;
        _interfaceManager._panelManaGage.dispManaGage(true);
        Gui.dispButton(true);
        battleSeq = eBattleSeq.BattleWait;
        SequenceManager.ShowProgressIcon(false);
        // OnLate waits for IsHideTips before it calls StartBattle, so the fight cannot begin
        // without this call.
        _interfaceManager.HideTips();
        _interfaceManager.ShowBattleStart();
        _interfaceManager.SetDefaultFastButton();
        _interfaceManager.SetDefaultAutoButton();
        _groundManager.Initialize();
        UpdateBGM();
        CleanUp();
    }

    void StartBattle()
    {
        // Whatever drew lots while the files came, and however long that took, the fight begins the same.
        if (Seed is { } seed)
            Rng.Seed(seed);
        Time.AlignSteps();
        if (IsRaid)
            SetMascotTimes();
        // Leaving BattleWait keeps OnLate from starting the battle again in the next frame.
        battleSeq = eBattleSeq.Battle;
        _playerManager.GenerateParty(isContinue: false);
        Mission_CountJobWeapon();
        // A subjugation's wave 1 gives -1, like any other battle, wave 2 gives 0 and wave 5 gives
        // 3; the lower bound catches a wave of 0.
        _enemyManager.StartGenerate(Mode == BattleMode.Conquest && Entry.rule?.subjugation is { } goesOn ? Math.Max(goesOn.wave - 2, -1) : -1);
        Gui.SetVeylornSkillButton(false);
        Gui.SetVeylornSkillButtonEnabled(false);
        Gui.DispKSympathyGauge(_playerManager.HaveKSympathy);
        EnableInput(true);
    }

    void SetMascotTimes()
    {
        var (raid, newRaid) = (DataManager.gameinfo.raid, DataManager.gameinfo.new_raid);
        var (part, full) = Mode switch
        {
            BattleMode.RaidBoss => (raid?.part_tofla_time, raid?.full_tofla_time),
            BattleMode.NewRaidBoss => (newRaid?._bossQuestData?._partAttackToflaTime, newRaid?._bossQuestData?._fullAttackToflaTime),
            _ => (newRaid?._angerBossQuestData?._partAttackToflaTime, newRaid?._angerBossQuestData?._fullAttackToflaTime),
        };
        // Null and 0 both mean the default of 22 seconds. A given 1 is raised to 2, and 30 stays
        // 30.
        Gui._toflaWaitTime = part is null or 0 ? PartToflaSeconds : Math.Max(part.Value, LeastToflaSeconds);
        Gui._superToflaWaitTime = full is null or 0 ? FullToflaSeconds : Math.Max(full.Value, LeastToflaSeconds);
    }

    static void CleanUp()
    {
        SoundManager.GetSePlayer().ClearExSEPoolObj();
        AppInit.CleanupMemory();
    }
}
