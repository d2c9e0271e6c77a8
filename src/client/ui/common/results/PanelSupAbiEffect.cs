/*
 * Plays the clip SupAbi_Active for both the entrance and the exit of a panel with an ability's
 * name and text. InitSupAbiEffect fills the texts and sets the first pose, SetEffectIn starts the
 * clip, OnFrame halts it at rest, and SetEffectOut plays it until it stops. Callers poll IsEffecIn
 * and IsEffectEnd to learn how far it is.
 */
namespace Veylorn;

/// <summary>Reveals the ability that a character gives as a supporter.</summary>
public sealed class PanelSupAbiEffect : Component
{
    public enum Type { RightDialogAnchorOn, RightDialogAnchorOff, LeftDialogAnchorOn }

    public enum AnimState { In, Stay, Out, Max }

    const string Clip = "SupAbi_Active";
    const float EntrySeconds = 1.5f, RestAt = 2;
    const int _txtFieldWidth = 360;

    /// <summary>
    /// Indexed by the number of a Type, so both must keep the same order: LeftDialogAnchorOn is 2
    /// and picks the third path.
    /// </summary>
    static readonly string[] Paths =
    [
        "2D/Prefab/Common/Ver3/Panel_SupporterActive",
        "2D/Prefab/Common/Ver3/Panel_SupporterActive_Off",
        "2D/Prefab/MaterialSearch/Ver3/Panel_SearchSupporterActive",
    ];

    [Ui] ClipPlayer _effectAnim;
    [Ui] Label _abiName, _abiInfo;

    /// <summary>Max: it does not play, before or after.</summary>
    AnimState _curState = AnimState.Max;

    public static PanelSupAbiEffect? Create(SceneObject? parent, Type type) =>
        parent ? Resources.Instantiate<PanelSupAbiEffect>(Paths[(int)type], parent) : null;

    public void InitSupAbiEffect(supAbilityParameter ability)
    {
        _abiName.Text = ability.name;
        // The text may hold line breaks as a backslash and an n; these become real breaks before
        // the text is set.
        StringUtil.SetReprocessedText(_abiInfo, ability.text.Replace(@"\n", "\n"), _txtFieldWidth);
        _effectAnim.Sample(Clip, 0);
        _curState = AnimState.Max;
    }

    public void SetEffectIn() => Play(AnimState.In);
    public void SetEffectOut() => Play(AnimState.Out);

    /// <summary>Shows it at rest at once.</summary>
    public void SkipInAnim()
    {
        _effectAnim.Stop();
        _effectAnim.Sample(Clip, RestAt);
        _curState = AnimState.Stay;
    }

    public bool IsEffecIn() => _curState == AnimState.Stay;
    /// <summary>
    /// Also true before SetEffectIn, as the state starts at Max, so it tells of an ending only once
    /// an exit was started.
    /// </summary>
    public bool IsEffectEnd() => _curState == AnimState.Max;

    protected override void OnFrame()
    {
        // From 1.5 seconds on, the clip is stopped and set to its pose at second 2. If the clip is
        // not found, the comparison with null is false and the state stays In.
        if (_curState == AnimState.In && _effectAnim[Clip]?.Time >= EntrySeconds)
            SkipInAnim();
        else if (_curState == AnimState.Out && !_effectAnim.IsPlaying())
            _curState = AnimState.Max;
    }

    void Play(AnimState state)
    {
        _curState = state;
        _effectAnim.Play(Clip);
    }
}
