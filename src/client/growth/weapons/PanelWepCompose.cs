/*
 * Spends whetstones and gold on a weapon's strengths, or on runes once a rune weapon's points
 * reach the sum of its maxima. RedrawTop works out cost, rune table and success rate from the
 * selection and hands them to the bottom info. Check turns away what can't be done and opens the
 * confirmation, whose consent leads to ExecCompose and one of two requests. The selection can
 * still shrink in the confirmation, so ExecCompose tests the rune table once more.
 */
using static Veylorn.CardListItem;
using static Veylorn.PanelArcanaBox;
using static Veylorn.PanelCommonEdge;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Where whetstones raise a weapon's three strengths; on a rune weapon that can't gain any more they draw runes.</summary>
public sealed class PanelWepCompose : WeaponGrowthScreen
{
    const int ComposeItemMax = 10;
    const string NoRuneText = "未滿足刻印獲得條件！";

    /// <summary>What is left of a whetstone's chance, for each ten points that the weapon has.</summary>
    static readonly float[] ChanceLeft = [1, 0.8f, 0.6f, 0.3f, 0.2f, 0.1f];

    [Ui] Label _labelArcanaNum, _labelArcanaMax;

    WeaponKind _tempSortWepType = WeaponKind.ALL;

    protected override ObjectType[] EdgeButtons => [ObjectType.ClearAll];
    protected override string HelpPage => "help/about_strengtheningweapon.html";

    /// <summary>
    /// Only the sums are compared: maxima of 30, 20 and 10 are reached at 60 points. Slot can't be
    /// null here, because Weapon is null without one.
    /// </summary>
    bool IsWepComposeMax => Weapon is { } weapon && PointsOf(Slot!) >= weapon.attackMax + weapon.criticalMax + weapon.guardMax;
    bool IsRuneGetCompose => IsWepComposeMax && Weapon!.IsRuneWeapon();

    /// <summary>
    /// The price grows with the points already gained: 3 stones on a weapon with 20 points and a
    /// card of rarity 4 cost 3 * (20 * 50 + 100) * 4 = 13200. Without a card or a weapon in the
    /// slot it is 0.
    /// </summary>
    public static long CalcNeedMoney(CardInfo? card, IEnumerable<SelectedArcana> selection, int slotIndex) =>
        card?.WeaponReserve(slotIndex) is { } slot ? GetResourceNum(selection) * (PointsOf(slot) * 50 + 100) * card.rarity : 0;

    /// <summary>In percent, and without an upper bound. The server counts in the same order and precision.</summary>
    public static int GetWeaponSuccessRate(IEnumerable<SelectedArcana> selection, CardInfo? card, int slotIndex)
    {
        if (card?.WeaponReserve(slotIndex) is not { } slot || DataManager.weapon.get(slot.weaponid) is not { } weapon)
            return 0;
        var sum = 0f;
        foreach (var entry in selection)
            if (DataManager.weapon.getReinforce(entry.arcana.ID) is { } stone)
                sum += stone.success_rate * (stone.type == WeaponKind.ALL || stone.type == weapon.type ? 1 : 0.5f) * entry.selectedNum;
        // Two stones of rate 0.25 and the right kind sum to 0.5; at 37 points the index is 3, so
        // 0.5 * 0.3 * 100 gives 15. Stones of another kind would count half, for 7 after the cast
        // cuts off the fraction. From 50 points on the last factor stays in use.
        return (int)(sum * ChanceLeft[Math.Min(PointsOf(slot) / 10, ChanceLeft.Length - 1)] * 100);
    }

    protected override void Initialize()
    {
        _panelArcanaBox.SetOption(Option.ForMaterials(CardListDispType.ComposeResource, CardType.WeaponReinforce, ComposeItemMax), CardType.WeaponReinforce, CardStatusType.Lv);
        // Rarity decides only between stones that Place ranks alike.
        _panelArcanaBox.arcitemAccessor.orgSortFunc = (a, b) =>
            Place(a).CompareTo(Place(b)) is not 0 and var order ? order : ArcanaItemAccessor.CompareRarityDscending(a, b);
        _bottomInfo.Initialize(Object, ComposeBottomInfo.Option.CreateWepComposeOption());
    }

    protected override void RedrawTop(bool listUpdate)
    {
        if (listUpdate)
        {
            // Has to be set before the list is built, because Place reads it when stones are
            // compared.
            _tempSortWepType = Weapon?.type ?? WeaponKind.ALL;
            _panelArcanaBox.InitArcanaList(new CardQuery(SortType.ResourceOrg, SortOrder.Ascending));
            SetArcanaBoxAttention();
        }
        // Strengthening is paid by the stone, while a rune draw has one flat price however many
        // stones go in, shown as 0 until the first is selected.
        ShowCost(!IsRuneGetCompose ? CalcNeedMoney(BaseCard, Selection, SlotIndex) : Selection.Count > 0 ? daWeapon._weaponRuneComposePrice : 0);
        _bottomInfo.ShowWeaponInfo(IsRuneGetCompose);
        _bottomInfo.SetRuneInfo(IsRuneGetCompose ? daRune.GetRuneTable(Selection, Weapon!.type) : RuneTable.None);
        _bottomInfo.SetWeaponSuccessRate(GetWeaponSuccessRate(Selection, BaseCard, SlotIndex));
        (_labelArcanaNum.Text, _labelArcanaMax.Text) = ($"{GetResourceNum(Selection)}", $"/{ComposeItemMax}");
        _panelCommonEdge.SetObjectEnable(ObjectType.ClearAll, Selection.Count > 0);
    }

    protected override void Check(CardInfo card)
    {
        // The first obstacle picks the notice. A full weapon without runes comes first, since
        // neither gold nor other stones would help it.
        if (IsWepComposeMax && !IsRuneGetCompose)
            Notify("武器數值已最大\n 無法強化！");
        else if (IsGoldShort)
            Notify(NoGoldText);
        else if (IsRuneGetCompose && _bottomInfo.RuneTable == RuneTable.None)
            Notify(NoRuneText);
        else
            Confirm(dialog => dialog.CreateDialogWide(Object, _cardResourceManager, Selection), () => ExecCompose(card));
    }

    protected override void UpdateCheckDialog(PanelArcanaCheckDialog dialog)
    {
        base.UpdateCheckDialog(dialog);
        // Takes the table from the bottom info, where RedrawTop put it, so that the dialog shows
        // the same one that ExecCompose tests.
        dialog.SetRuneTable((int)_bottomInfo.RuneTable, IsRuneGetCompose);
    }

    static int PointsOf(WeaponData slot) => slot.weaponAttack + slot.weaponCritical + slot.weaponGuard;

    /// <summary>Stones for this kind of weapon, then those for every kind, then the others by their kinds.</summary>
    int Place(ArcanaItem stone) => stone.wReinParam!.type is var type && type == _tempSortWepType ? -2 : type == WeaponKind.ALL ? -1 : (int)type;

    void ExecCompose(CardInfo card)
    {
        if (!IsRuneGetCompose)
            Request(answer => DataManager.accessor.execCompose(answer, card.idx, Selection, 0, SlotIndex), "WepCompose", SeqComposeResult.ExecMode.WeaponPowerUp);
        else if (_bottomInfo.RuneTable != RuneTable.None)
            Request(answer => DataManager.accessor.ExecRuneGetCompose(answer, card.idx, Selection, SlotIndex), "WepCompose", SeqComposeResult.ExecMode.RuneGetCompose);
        else
        {
            // Too many stones were taken out in the confirmation.
            CloseCheckDialog();
            Notify(NoRuneText);
        }
    }

    void OpenRuneInfo() => OpenWeb(daRune.WebURLRuneDetail);
}
