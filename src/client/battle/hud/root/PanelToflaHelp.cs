/*
 * Runs one visit of the mascot, whose orb changes colour until it is taken. SetHelpTofla lists the
 * possible orbs and starts In; OnFrame leads on through Move and Stay to Out, and Max means
 * hidden. A tap during Move releases the orb, and in Stay it goes by itself once the gauge has
 * room. The owner polls IsToflaHelpEnd and can cut a visit short with SetToflaOut or HideTofla.
 */
namespace Veylorn;

/// <summary>The mascot who flies in with an orb during boss waves. A tap takes it in the colour that it has just then.</summary>
public sealed class PanelToflaHelp : Component
{
    public enum AnimState { In, Move, Stay, Out, Max }

    public const string _toflaV2TexName = "cha_2d_whole_Tofla_EX", _toflaV2Sound = "VOICE_TOFLA_80013";

    const string StayClip = "ToflaHelp_stay";
    /// <summary>
    /// The drift from 0 to -220 at 40 units a second gives 5.5 seconds for a tap, with a new colour
    /// every 0.4 seconds.
    /// </summary>
    const float _slotSpeed = 0.4f, _moveTargetX = -220, _moveSpeed = 40;

    [Ui] SceneObject _rootObj;
    [Ui] ClipPlayer _animation;
    [Ui] ManaIcon _manaIcon;

    /// <summary>
    /// Must hold an entry while the orb is shown: ShowOrb reads from it, and OnFrame divides by its
    /// count.
    /// </summary>
    readonly List<(int Flag, bool IsBoost)> _manaFlagList = new(10);
    AnimState _state = AnimState.Max;
    int _curManaIdx;
    float _manaCounter;
    PanelToflaMessage? _toflaMsg;

    /// <summary>How it looks in its other form.</summary>
    public Texture? ToflaV2Texture { private get; set; }

    /// <summary>
    /// Already true while the mascot flies out, so the owner's next wait starts then and not when
    /// it is gone.
    /// </summary>
    public bool IsToflaHelpEnd() => _state is AnimState.Out or AnimState.Max;

    static PanelManaGage _manaGage => InterfaceManager.Get()!._panelManaGage;

    public void SetHelpTofla()
    {
        // With nobody to use an orb, the state goes to Max, which the owner takes for a finished
        // visit.
        if (!CreateManaDataList())
        {
            HideTofla();
            return;
        }
        ShowOrb(Rng.Range(0, _manaFlagList.Count));
        (_state, Object.LocalPosition) = (AnimState.In, default);
        _rootObj.Active = _manaIcon.Object.Active = true;
        _animation.Restart("ToflaHelp_In");
        // OnFrame takes the start of this queued clip as the sign that the flight in is over.
        _animation.Queue(StayClip);
    }

    public void SetToflaOut()
    {
        if (!_rootObj.Active)
            return;
        Leave();
        _toflaMsg?.Object.Active = false;
    }

    public void HideTofla()
    {
        (_state, _rootObj.Active) = (AnimState.Max, false);
        _toflaMsg?.Object.Active = false;
    }

    public void SetToflaMsg(string text)
    {
        _toflaMsg ??= Templates.Create<PanelToflaMessage>("Battle/Panel_ToflaMessage", Object.Parent)!;
        var isExtended = ToflaV2Texture is not null && BattleManager.Get() is { ValidToflaExtend: true };
        _toflaMsg.Say(isExtended ? "等一下喔！" : text, isExtended ? ToflaV2Texture : null);
        if (isExtended)
            _toflaMsg.SetDelaySE(_toflaV2Sound, 1 / 3f);
    }

    public void OnTapMana()
    {
        if (_state == AnimState.Move && !Hud.IsPaused && !_manaGage.IsFull)
            ReleaseMana();
    }

    /// <returns>Whether anybody is left who could use an orb.</returns>
    bool CreateManaDataList()
    {
        _manaFlagList.Clear();
        if (BattleManager.Get() is not { } battle)
            return false;
        var colors = battle.GetActiveManaList(false);
        foreach (var color in colors)
            _manaFlagList.Add((ManaIcon.transELEMENT_TYPE_FLAG(color), false));
        // An offered orb must suit the active colours and not be listed yet. Flag and boost are
        // compared together, so one flag can stand there twice, plain and boosted.
        foreach (var (flag, isBoost) in battle.GetToflaHelpMana().Select(static orb => ((int)orb.Flag, orb.IsBoost)))
            if (ManaIcon.isManaContains(flag, colors) && !_manaFlagList.Contains((flag, isBoost)))
                _manaFlagList.Add((flag, isBoost));
        return _manaFlagList.Count > 0;
    }

    void ShowOrb(int index)
    {
        (_curManaIdx, _manaCounter) = (index, 0);
        _manaIcon.Initialize(_manaFlagList[index].Flag, false, _manaFlagList[index].IsBoost);
    }

    void ReleaseMana()
    {
        // Copied before the list is built anew, because the index may not fit the new one.
        var orb = _manaFlagList[_curManaIdx];
        if (!CreateManaDataList())
        {
            SetToflaOut();
            return;
        }
        // One shared bit is enough to keep the orb: flag 3 against 2 gives 2 and stays, while 1
        // against 2 gives 0. If no entry shares a bit, a random one takes its place.
        if (!_manaFlagList.Exists(other => (other.Flag & orb.Flag) != 0))
            orb = _manaFlagList[Rng.Range(0, _manaFlagList.Count)];
        _manaGage.AddMana(orb.Flag, _manaIcon.Object.Position, true, orb.IsBoost, false);
        BattleManager.Get()?.Mission_incManaTofla();
        Leave();
    }

    void Leave()
    {
        (_state, _manaIcon.Object.Active) = (AnimState.Out, false);
        _animation.CrossFade("ToflaHelp_Out");
    }

    protected override void OnFrame()
    {
        switch (_state)
        {
            case AnimState.In when _animation[StayClip]!.IsPlaying:
                _state = AnimState.Move;
                if (BattleManager.Get()?.GetToflaHelpSoundList() is { Count: > 0 } voices)
                    Sfx.Play(voices[Arena.LookDraws.Next(voices.Count)]);
                break;
            // The condition itself moves the mascot, once in each frame of this state.
            case AnimState.Move when (Object.LocalX -= _moveSpeed * Time.Delta) <= _moveTargetX:
                _state = AnimState.Stay;
                break;
            // With a full gauge the mascot stays, and the orb goes on changing, until there is
            // room.
            case AnimState.Stay when !_manaGage.IsFull:
                ReleaseMana();
                break;
            case AnimState.Out when !_animation.IsPlaying():
                (_state, _rootObj.Active) = (AnimState.Max, false);
                break;
        }
        // Asked after the switch, so an orb released in this very frame isn't shown again. The
        // index wraps round: of three entries, 2 is followed by 0.
        if (!IsToflaHelpEnd())
        {
            _manaCounter += Time.Delta;
            if (_manaCounter >= _slotSpeed)
                ShowOrb((_curManaIdx + 1) % _manaFlagList.Count);
        }
    }
}
