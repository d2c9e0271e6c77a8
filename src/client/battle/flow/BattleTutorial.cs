using System.Numerics;

namespace Veylorn;

/// <summary>Teaches inside a real battle: its drama holds the battle and points at things, and waits until the player has tried them.</summary>
public sealed class BattleTutorial : Component
{
    enum eTutorialSeq { Loading, SeqEvent, SeqWaitEnemy, SeqWaitMove, seqWaitDefeat, seqWaitBattle, seqWaitEndBonus, seqWaitSwitch, seqWaitReqFriend, seqWaitChain, End, seqWaitEndChain }

    /// <summary>For so long the others leave the field to whom the player has sent, or whose skill has struck: so it is seen what the order did.</summary>
    const float DragSolo = 8, SkillSolo = 1;

    static readonly Dictionary<int, (int Drama, string Chapter)> Dramas = new() { [3] = (1, "1"), [4] = (1, "2"), [13] = (2, "1"), [15] = (2, "2"), [17] = (3, "1") };

    static readonly Dictionary<string, eTutorialSeq> HoldPoints = new()
    {
        ["AppearEnemy"] = eTutorialSeq.SeqWaitEnemy, ["DefeatEnemy"] = eTutorialSeq.seqWaitDefeat, ["StartBattle"] = eTutorialSeq.seqWaitBattle,
        ["EndWaveBonus"] = eTutorialSeq.seqWaitEndBonus, ["SwitchPlayer"] = eTutorialSeq.seqWaitSwitch, ["RequestFriend"] = eTutorialSeq.seqWaitReqFriend,
        ["StartChain"] = eTutorialSeq.seqWaitChain, ["EndChain"] = eTutorialSeq.seqWaitEndChain,
    };

    /// <summary>What the pointer shows, as a point in the interface's world, and the way that it goes from there; without one it nudges.</summary>
    static readonly Dictionary<string, (Func<Vector3> At, Vector2? Way)> Pointers = new()
    {
        ["MoveDown"] = (static () => BattlePointer.OnField(3.5f, Arena.Rows / 2f), new(0, -150)), ["MoveEnd"] = (static () => BattlePointer.OnField(Arena.Columns - 1, Arena.Rows), new(200, 0)),
        ["EndLine"] = (static () => BattlePointer.OnField(Arena.Columns, Arena.Rows - 0.5f), null),
        ["ManaPool"] = (static () => Hud._panelManaGage._gageBasePlate.Object.FromLocal(new(400, 56, 0)), null),
        ["SPCost"] = (static () => Hud._panelCharaInfo._manaIcon.Object.Position, null),
        ["SPButton"] = (static () => Hud._panelBattleGUI._skillButton.Object.Position, null),
    };

    eTutorialSeq _seq;
    float _counter, _soloLeft;
    PanelTutorialDialog _eventPlayer;
    BattlePointer _pointer;

    static BattleManager Battle => BattleManager.Get()!;
    static EnemyManager Enemies => EnemyManager.Get()!;
    static InterfaceManager Hud => InterfaceManager.Get()!;

    public bool IsLoading() => _seq == eTutorialSeq.Loading;
    public bool IsSpeaking => _eventPlayer && _eventPlayer.IsSpeaking;
    public bool TakesClicks => _eventPlayer && _eventPlayer.TakesClicks;

    public bool IsWaitReqFriend()
    {
        if (_seq != eTutorialSeq.seqWaitReqFriend)
            return false;
        Resume();
        return true;
    }

    public void HideTutorial(bool hide) => _eventPlayer.Object.Active = !hide;

    public void HoldTutorialDrama(string message)
    {
        _counter = 0;
        _seq = message.Contains("MovePlayer") ? eTutorialSeq.SeqWaitMove : HoldPoints.GetValueOrDefault(message, _seq);
        if (_seq is eTutorialSeq.SeqWaitMove or eTutorialSeq.seqWaitChain)
            HoldParty(_seq == eTutorialSeq.SeqWaitMove ? DragSolo : SkillSolo);
        if (_seq == eTutorialSeq.seqWaitChain)
            DealOrbs();
        Hud.SetTutorialMenuButton(true);
    }

    public void SequenceCommand(string message)
    {
        switch (message)
        {
            case "PauseGame" or "ResumeGame": Hud._panelBattleGUI.PauseGame(message == "PauseGame"); break;
            case "EnemyWait": Enemies.ExecEnemyWait(true, 0); break;
            case "EnemyWait2": Enemies.ExecEnemyWait(true, 2); break;
            case "EnemyMove": Enemies.ExecEnemyWait(false, 0); break;
            case "HidePointer": _eventPlayer.HidePointer(); break;
            case "HideMessage" or "HidePanel": _eventPlayer.HidePanel(true); break;
            case "EnableWaveBonus":
                Enemies.SetSkipWaveBonus(false);
                Enemies.SetPauseWaveBonus(false);
                break;
            case "SkipWaveBonus": Enemies.SetSkipWaveBonus(true); break;
            case "PauseWaveBonus": Enemies.SetPauseWaveBonus(true); break;
            case "EnableReqFriend": Battle.SetStartReqFriend(); break;
            case "EnableTouch" or "DisableTouch": Hud.SetTutorialTouch(message == "EnableTouch"); break;
            case "EnableSPButton" or "DisableSPButton": Hud.SetTutorialSPButton(message == "EnableSPButton"); break;
            case "EnableMenu" or "DisableMenu": Hud.SetTutorialMenuButton(message == "EnableMenu"); break;
        }
    }

    /// <param name="message">A place on the screen, or "TargetCID:" or "MoveForwardCID:" and a character's id.</param>
    public void SetPointerIcon(string message)
    {
        if (Pointers.TryGetValue(message, out var pointer))
            _pointer.Show(pointer.At, pointer.Way, TweenLoop.Loop);
        else if (message.Split(':', 2) is [("TargetCID" or "MoveForwardCID") and var command, var id] && int.TryParse(id, out var cid)
            && Battle.FindChara(cid) is { BodyTransform: not null } unit)
            if (command == "TargetCID")
                _pointer.Show(() => BattlePointer.Seen(unit, 2), null, TweenLoop.PingPong);
            else
                _pointer.ShowDrag(unit, Arena.Present(eCharaType.ENEMY).FirstOrDefault());
    }

    protected override void OnStart()
    {
        if (!Dramas.TryGetValue((int)TutorialManager._tutorialStep, out var lesson))
        {
            _seq = eTutorialSeq.End;
            return;
        }
        _eventPlayer = Resources.Instantiate<PanelTutorialDialog>("2D/Prefab/Tutorial/Panel_Tutorial", Hud._panelBattleGUI._parentResult)!;
        _eventPlayer.LeaveRoomForButtons();
        (_pointer, _eventPlayer._sequenceObject) = (new(_eventPlayer), Object);
        _eventPlayer.LoadDramaData(Resources.LoadText($"Data/Drama/Tutorial-Battle{lesson.Drama:D2}") ?? "", lesson.Chapter);
    }

    protected override void OnStep()
    {
        if (_soloLeft > 0)
            ReleaseParty();
        if (_seq == eTutorialSeq.Loading && _eventPlayer._isCharaTexReady)
        {
            _seq = eTutorialSeq.SeqEvent;
            _eventPlayer.StartEvent(Object);
            _eventPlayer.SetFixedPosition();
        }
        else if (IsAwaitedDone())
        {
            Hud.SetTutorialMenuButton(false);
            Resume();
        }
    }

    // A skill's cut-in pauses the battle, and with it the steps.
    protected override void OnFrame()
    {
        var chain = PlayerManager.Get()!.GetSkillChainNum();
        // A chain ends for the lesson with its second skill, or when the chance has gone by.
        if (_seq == eTutorialSeq.seqWaitChain && chain > 0 || _seq == eTutorialSeq.seqWaitEndChain && chain != 1)
            Resume();
        _pointer?.Follow();
    }

    bool IsAwaitedDone() => _seq switch
    {
        eTutorialSeq.SeqWaitEnemy => Battle.GetMemberCount(eCharaType.ENEMY, onlyInGround: true) > 0,
        eTutorialSeq.SeqWaitMove => Battle.GetMemberList(eCharaType.PLAYER)
            .Exists(static unit => unit._isMoveReq && IsBeforeTheEnemy(unit._moveTarget) || unit._enemyTarget),
        eTutorialSeq.seqWaitDefeat => Battle.GetMemberCount(eCharaType.ENEMY) == 0 && !Enemies.IsGenerate && HasLasted(1),
        eTutorialSeq.seqWaitBattle => Battle.battleSeq == eBattleSeq.Battle && HasLasted(2),
        eTutorialSeq.seqWaitEndBonus => Battle.battleSeq == eBattleSeq.Battle && Enemies is { IsWaveBonus: false, nNowWave: >= 0 } && HasLasted(1.5f),
        eTutorialSeq.seqWaitSwitch => PlayerManager.Get()!._switchFlag && HasLasted(1),
        _ => false,
    };

    /// <summary>A click that only hurries the text along may move somebody, too, but not over there.</summary>
    static bool IsBeforeTheEnemy(Vector3 place) => GroundManager.GetGroundZ(place.Z) == 0 && GroundManager.GetGroundX(place.X) < Arena.Columns / 2;

    bool HasLasted(float seconds) => (_counter += BattleManager.GetDeltaTime()) > seconds;

    void Resume()
    {
        _seq = eTutorialSeq.SeqEvent;
        _eventPlayer.ResumeTutorialEvent();
    }

    /// <summary>An archer would fell the enemy before a newcomer has found out what to do with it.</summary>
    void HoldParty(float solo)
    {
        _soloLeft = solo;
        foreach (var unit in Battle.GetMemberList(eCharaType.PLAYER))
            (unit._isWaitReq, unit._waitXLimit, unit._WaitReqTime) = (true, 0, 0);
    }

    /// <summary>Whoever has an order goes at once, and the others when that one has had its time.</summary>
    void ReleaseParty()
    {
        if (_seq is not (eTutorialSeq.SeqWaitMove or eTutorialSeq.seqWaitChain))
            _soloLeft -= BattleManager.GetDeltaTime();
        foreach (var unit in Battle.GetMemberList(eCharaType.PLAYER))
            unit._isWaitReq &= _soloLeft > 0 && !(unit._isMoveReq || unit._enemyTarget || unit._skillRequest);
    }

    /// <summary>Whomever the player chooses can pay for a skill.</summary>
    static void DealOrbs()
    {
        var gauge = Hud._panelManaGage;
        foreach (var unit in Battle.GetMemberList(eCharaType.PLAYER))
            for (var i = 0; i < unit._param.skillCost && !gauge.IsExistEnoughMana(unit); i++)
                gauge.ProduceMana(1 << (int)Constants.GetJobMana(unit._param.jobType));
    }
}
