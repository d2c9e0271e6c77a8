using System.Numerics;

namespace Veylorn;

/// <summary>Teaches inside a real battle: its drama holds the battle and points at things, and waits until the player has tried them.</summary>
public sealed class BattleTutorial : Component
{
    enum eTutorialSeq { Loading, SeqEvent, SeqWaitEnemy, SeqWaitMove, seqWaitDefeat, seqWaitBattle, seqWaitEndBonus, seqWaitSwitch, seqWaitReqFriend, seqWaitChain, End }

    const int DragRuns = 3, NarrowWidth = 960;

    static readonly Vector2 Nudge = new(17, -17), DragGoal = new(-440, 200);

    static readonly Dictionary<int, (int Drama, string Chapter)> Dramas = new() { [3] = (1, "1"), [4] = (1, "2"), [13] = (2, "1"), [15] = (2, "2"), [17] = (3, "1") };

    static readonly Dictionary<string, eTutorialSeq> HoldPoints = new()
    {
        ["AppearEnemy"] = eTutorialSeq.SeqWaitEnemy, ["DefeatEnemy"] = eTutorialSeq.seqWaitDefeat, ["StartBattle"] = eTutorialSeq.seqWaitBattle,
        ["EndWaveBonus"] = eTutorialSeq.seqWaitEndBonus, ["SwitchPlayer"] = eTutorialSeq.seqWaitSwitch, ["RequestFriend"] = eTutorialSeq.seqWaitReqFriend,
        ["StartChain"] = eTutorialSeq.seqWaitChain,
    };

    /// <summary>Where the pointer stands on the narrow screen, with which of its edges it moves on a wider one (-1 left, 1 right), and the way that it shows; without one it nudges.</summary>
    static readonly Dictionary<string, (Vector2 At, int Edge, Vector2? Way)> Pointers = new()
    {
        ["MoveDown"] = (new(50, 0), 0, new(0, -150)), ["MoveEnd"] = (new(350, 120), 0, new(200, 0)), ["EndLine"] = (new(450, 150), 0, null),
        ["ManaPool"] = (new(-90, -250), -1, null), ["SPCost"] = (new(118, -254), 1, null), ["SPButton"] = (new(385, -225), 1, null),
    };

    eTutorialSeq _seq;
    float _counter;
    int _pointerCnt;
    PanelTutorialDialog _eventPlayer;

    static BattleManager Battle => BattleManager.Get()!;
    static EnemyManager Enemies => EnemyManager.Get()!;
    static InterfaceManager Hud => InterfaceManager.Get()!;

    public bool IsLoading() => _seq == eTutorialSeq.Loading;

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
        {
            _eventPlayer.SetPointer(pointer.At.X + pointer.Edge * (Veylorn.Hud.Width - NarrowWidth) / 2, pointer.At.Y);
            MovePointer(pointer.Way, TweenLoop.Loop);
        }
        else if (message.Split(':', 2) is [("TargetCID" or "MoveForwardCID") and var command, var id] && int.TryParse(id, out var cid)
            && Battle.FindChara(cid)?.BodyTransform is { } body)
        {
            var at = CameraManager.Get()!.GetPositionWorldToGui(body.Position + Vector3.UnitY * 2);
            _eventPlayer.SetPointer(at.X, at.Y, false, false, true);
            var place = _eventPlayer.GetPointerLocalPosition();
            _pointerCnt = DragRuns;
            MovePointer(command == "TargetCID" ? null : DragGoal - new Vector2(place.X, place.Y), TweenLoop.Once);
        }
    }

    protected override void OnStart()
    {
        if (!Dramas.TryGetValue((int)TutorialManager._tutorialStep, out var lesson))
        {
            _seq = eTutorialSeq.End;
            return;
        }
        _eventPlayer = Resources.Instantiate<PanelTutorialDialog>("2D/Prefab/Tutorial/Panel_Tutorial", Hud._panelBattleGUI._parentResult)!;
        _eventPlayer._sequenceObject = Object;
        _eventPlayer.LoadDramaData(Resources.LoadText($"Data/Drama/Tutorial-Battle{lesson.Drama:D2}") ?? "", lesson.Chapter);
    }

    protected override void OnStep()
    {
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
        if (_seq == eTutorialSeq.seqWaitChain && PlayerManager.Get()!.GetSkillChainNum() > 0)
            Resume();
    }

    bool IsAwaitedDone() => _seq switch
    {
        eTutorialSeq.SeqWaitEnemy => Battle.GetMemberCount(eCharaType.ENEMY, onlyInGround: true) > 0,
        // The archer may fell the waiting enemy before a slow player has dragged anybody, and then there is nothing to drag to.
        eTutorialSeq.SeqWaitMove => Battle.GetMemberCount(eCharaType.ENEMY) == 0 || Battle.GetMemberList(eCharaType.PLAYER)
            .Exists(static unit => unit._isMoveReq && GroundManager.GetGroundZ(unit._moveTarget.Z) == 0 || unit._enemyTarget),
        eTutorialSeq.seqWaitDefeat => Battle.GetMemberCount(eCharaType.ENEMY) == 0 && !Enemies.IsGenerate && HasLasted(1),
        eTutorialSeq.seqWaitBattle => Battle.battleSeq == eBattleSeq.Battle && HasLasted(2),
        eTutorialSeq.seqWaitEndBonus => Battle.battleSeq == eBattleSeq.Battle && Enemies is { IsWaveBonus: false, nNowWave: >= 0 } && HasLasted(1.5f),
        eTutorialSeq.seqWaitSwitch => PlayerManager.Get()!._switchFlag && HasLasted(1),
        _ => false,
    };

    bool HasLasted(float seconds) => (_counter += BattleManager.GetDeltaTime()) > seconds;

    void Resume()
    {
        _seq = eTutorialSeq.SeqEvent;
        _eventPlayer.ResumeTutorialEvent();
    }

    void MovePointer(Vector2? way, TweenLoop loop)
    {
        var tween = _eventPlayer._pointerParameter;
        (tween.To, tween.Loop, tween.Duration) = way is { } far ? (new Vector3(far, 0), loop, 2f) : (new Vector3(Nudge, 0), TweenLoop.PingPong, 0.5f);
        tween.Finished = tween.Loop == TweenLoop.Once ? [OnFinishPointer] : [];
        tween.ResetToStart();
        tween.PlayForward();
    }

    void OnFinishPointer()
    {
        if (--_pointerCnt <= 0)
        {
            _eventPlayer.HidePanel(true);
            return;
        }
        _eventPlayer._pointerParameter.ResetToStart();
        _eventPlayer._pointerParameter.PlayForward();
    }
}
