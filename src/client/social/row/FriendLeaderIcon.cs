/*
 * Draws a leader with supporter, job and one value at a time. The SetData overloads for friends
 * and helpers work out the values and the mark, then pass them to the public one that stores and
 * draws everything. SetParamType later switches the value shown without new data. Taps and the
 * event effect work only if Initialize and SetData have allowed them.
 */
namespace Veylorn;

/// <summary>A player's leader with the supporter, the job and one of the card's values.</summary>
public sealed class FriendLeaderIcon : Component
{
    public enum KizunaType { None, Kizuna, Denju, Max }
    public enum ParamType { Lv, Hp, Attack, Max }

    public const string EventAbilityClip = "EventAbilityEff_Party_Weak";
    const float ParamValWidthMax = 58;

    [Ui] Sprite _jobPanel, _jobIcon;
    [Ui] Picture _leaderCharaIcon, _kizunaCharaIcon;
    [Ui] Collider _charaIconButton;
    [Ui] SceneObject _kizunaMark, _denjuMark;
    [Ui] Label _statusLabel, _statusValue;
    [Ui] ClipPlayer _eventAbilityAnimation;
    Action? _tapCallback;
    /// <summary>
    /// Kept from SetData so that UpdateParameters can redraw the value later.
    /// </summary>
    int _kizunaCId, _leaderCharaLv;
    ParamType _paramType;
    bool _isEffectUsable;

    public int AttackVal { get; private set; }
    public int HpVal { get; private set; }

    /// <summary>
    /// Without a callback the collider is switched off as well, so the icon takes no taps.
    /// </summary>
    public void Initialize(Action? tapCallback) => (_tapCallback, _charaIconButton.Enabled) = (tapCallback, tapCallback is not null);

    public void SetData(FriendInfo? friend, bool effectUsable)
    {
        // Without data the icon stays as it was.
        if (friend is not null)
            SetData(friend.card?.ID ?? 0, friend.sup_cid, friend.card?.lv ?? 0, BtlCharaUtil.CalcStatusParam(friend), effectUsable);
    }

    public void SetData(FixedHelperData? helper, bool effectUsable)
    {
        if (helper is not null)
            SetData(helper.cid, helper.sup_cid, helper.lv, BtlCharaUtil.CalcStatusParam(helper), effectUsable);
    }

    /// <summary>
    /// Marks the pair as Denju if PartyManager confirms it and as Kizuna otherwise. A caller that
    /// wants no mark, such as FriendInfoIcon, uses the public overload.
    /// </summary>
    void SetData(int leaderCId, int kizunaCId, int level, BtlCharaUtil.CalcParam values, bool effectUsable) => SetData(
        leaderCId, kizunaCId, level, (values.atk, values.hp), PartyManager.IsDenjuCheck(leaderCId, kizunaCId) ? KizunaType.Denju : KizunaType.Kizuna, effectUsable);

    public void SetData(int leaderCId, int kizunaCId, int level, (int Attack, int Hp) values, KizunaType kizunaType, bool effectUsable)
    {
        (_kizunaCId, _leaderCharaLv, (AttackVal, HpVal), _isEffectUsable) = (kizunaCId, level, values, effectUsable);
        (_kizunaMark.Active, _denjuMark.Active) = (kizunaType == KizunaType.Kizuna, kizunaType == KizunaType.Denju);
        // The job is an index into the colour and icon tables; an unknown character falls back to
        // 0.
        var job = (int)(DataManager.chara.get(leaderCId)?.jobtype ?? 0);
        _jobPanel.Gradient = (PanelPartyMenu._jobPlateColTop[job], PanelPartyMenu._jobPlateColBtm[job]);
        _jobIcon.SpriteName = PanelPartyMenu._jobIconTableS[job];
        // Stops an effect left from earlier data from showing; PlayEffectAnimation turns it on
        // again.
        _eventAbilityAnimation.Object.Active = false;
        // New data puts the icon back to the level, so a caller who wants HP or attack must call
        // SetParamType after SetData. It reads the level stored above.
        SetParamType(ParamType.Lv);
        // Without a leader the built-in picture for null takes the place of a character icon.
        if (leaderCId > 0)
            _leaderCharaIcon.ShowCharaIcon(leaderCId);
        else
            _leaderCharaIcon.ShowBuiltIn(null);
        _kizunaCharaIcon.ShowCharaIcon(kizunaCId);
    }

    public void SetParamType(ParamType type)
    {
        // Max is accepted too and leaves label and value empty.
        _paramType = type;
        UpdateParameters();
    }

    public void UpdateParameters()
    {
        (_statusLabel.Text, _statusValue.Text) = _paramType switch
        {
            ParamType.Lv => ("Lv.", StringUtil.IntToString(_leaderCharaLv)),
            ParamType.Hp => ("HP", Supported(HpVal)),
            ParamType.Attack => ("Atk", Supported(AttackVal)),
            _ => ("", ""),
        };
        _statusValue.SqueezeTo(ParamValWidthMax);

        // HP and attack turn green when there is a supporter, whose ID is then above 0; the level
        // does not.
        string Supported(int value) => _kizunaCId > 0 ? $"{WkitFontColorTag.green}{value}{WkitFontColorTag.end}" : StringUtil.IntToString(value);
    }

    public void PlayEffectAnimation()
    {
        if (!_isEffectUsable)
            return;
        // The object was switched off by SetData and has to be active before the clip is
        // restarted.
        _eventAbilityAnimation.Object.Active = true;
        _eventAbilityAnimation.Restart(EventAbilityClip);
    }

    void OnTap() => _tapCallback?.Invoke();
}
