/*
 * Shows the chosen base card with notices of what the current selection would do to it: growth,
 * limit breaks, weapon reinforcement and weapon evolution. SetCardInfo puts the card in the cell,
 * and the notice setters read it back through GetBaseCardInfo, so the card has to be set before
 * them. First-time explanations pass through a queue whose head is the one on screen: Explain adds
 * to it, and ShowExplanation moves on when one is done.
 */
namespace Veylorn;

/// <summary>A base with notices of all that one mixed selection would do to it: limit breaks, whetting and evolution.</summary>
public sealed class ComposeBase : BaseCardSlot
{
    static readonly Color Dimmed = new(0.5f, 0.5f, 0.5f);

    [Ui] SceneObject _levelMax, _limitBreakIcon, _nullWeaponNotices;
    [Ui] Label _limitBreakNum, _reinSuccessRate, _evoName;
    [Ui] Sprite _reinBox, _evoBox;
    [Ui] EquipWeaponInfoController _equipWeaponInfoCtr;

    /// <summary>Explanations for the first time, of which one is shown after the other.</summary>
    readonly Queue<eFirstDescID> _explanations = [];

    /// <summary>
    /// The text on show stays at the head of the queue until its callback runs, so this holds for
    /// as long as it is displayed.
    /// </summary>
    public bool IsShowingFirstDesc => _explanations.Count > 0;

    protected override string TapMessage => "ChangeBaseCharacter";

    public void SetCardInfo(CardInfo? card)
    {
        ShowCell(card, CardListItem.CardListDispType.ComposeBase);
        _levelMax.Active = false;
    }

    public void setUpdateExpInfo(float rate, int lvUpNum, int limitBreakNum, int addExp) => _levelMax.Active = ShowGrowth(rate, lvUpNum, limitBreakNum, addExp);

    public void SetLimitBreakNotice(bool byCharacter, bool byCard)
    {
        _limitBreakIcon.Active = byCharacter || byCard;
        // Without a card or its cached character the difference is null, which prints as an empty
        // text; a cap of 4 with 1 done prints 3.
        _limitBreakNum.Text = $"{GetBaseCardInfo()?.cacheCharaParameter?.limit_break - GetBaseCardInfo()?.limit_break}";
        if (byCharacter)
            Explain(eFirstDescID.LIMIT_BREAK, USER_FLAGS.READ_LIMIT_BREAK);
    }

    public void SetWeponUpNotice(weaponParameter? evolved, bool isReinforce, float successRate)
    {
        if (GetBaseCardInfo() is not { } card)
            return;
        // The rate is a fraction and the cast drops what is left: 0.755 gives 75. The shift binds
        // tighter than the mask, so lockedWeapon 4 (binary 100) with currentWeapon 2 leaves 1,
        // which means locked.
        var (percent, isLocked) = ((int)(successRate * 100), (card.lockedWeapon >> card.currentWeapon & 1) == 1);
        (_nullWeaponNotices.Active, _equipWeaponInfoCtr.Object.Active) = (true, evolved is not null || isReinforce);
        _equipWeaponInfoCtr.InitEquipWeaponInfo(card.weaponid, isLocked ? EquipWeaponInfoController.LockedIcon.Locked : EquipWeaponInfoController.LockedIcon.UnLocked);
        (_reinSuccessRate.Text, _reinBox.Color) = isReinforce ? ($"成功率 {percent}%", Color.White) : ("沒有選擇強化素材", Dimmed);
        if (evolved is null)
            SetMultiEvoError(false);
        else
            (_evoName.Text, _evoBox.Color) = (isLocked ? "武器鎖住" : Describe(evolved), Color.White);
        // Tests the truncated number: 1.005 counts as 100 and explains nothing, 1.25 counts as 125
        // and does.
        if (isReinforce && percent > 100)
            Explain(eFirstDescID.WEAPON_REIN_OVER_100, USER_FLAGS.READ_WEAPON_REIN_OVER_100);
    }

    public void SetMultiEvoError(bool error) => (_evoName.Text, _evoBox.Color) = (error ? "武器進化卡片\n無法選擇多張" : "武器進化卡片\n沒有選擇到", Dimmed);

    static string Describe(weaponParameter weapon) =>
        $"{weapon.name}\nRank {WeaponInfo._weaponRankColTxt[weapon.GetRank()]}{daWeapon.GetRankName(weapon.GetRank())}{WkitFontColorTag.end}"
        + $"\nType {WeaponInfo._weaponTypeName[(int)weapon.type]}";

    void Explain(eFirstDescID text, USER_FLAGS read)
    {
        // The setters may run again before the flag is set, so a text that is already waiting is
        // not queued twice.
        if (DataManager.user.player!.CheckClientFlag((int)read) || _explanations.Contains(text))
            return;
        _explanations.Enqueue(text);
        // Only the first entry starts the display; later ones are reached from its callback, or
        // two would be open at once.
        if (_explanations.Count == 1)
            ShowExplanation();
    }

    void ShowExplanation() => FirstDesc.ShowFirstDesc(() =>
    {
        _explanations.Dequeue();
        if (this && IsShowingFirstDesc)
            ShowExplanation();
    }, _explanations.Peek(), Object, resetPosition: false);
}
