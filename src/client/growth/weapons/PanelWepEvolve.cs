/*
 * Replaces the weapon in the selected slot by the one that a weapon card yields. The base class
 * lists the cards and asks IsUsableWeaponCard which of them may be selected; RedrawTop prices the
 * choice. Check stores the old and the new weapon for the dialogs and opens the confirmation, then
 * WarnOfLoss asks a second time if something valuable would go, and ExecCompose sends the request.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Where a weapon card takes the place of the weapon in one slot.</summary>
public sealed class PanelWepEvolve : WeaponCardScreen
{
    const int GoldPerRank = 5000;

    /// <summary>What is being confirmed: the weapon in the slot, and the one that takes its place.</summary>
    weaponParameter _baseWepParam, _newWepParam;

    protected override PartyManager.ListType MaterialListType => PartyManager.ListType.WeaponEvoResource;
    protected override string HelpPage => "help/about_weaponsevolution.html";

    /// <summary>
    /// The new weapon's rank sets the price: rank 3 on a card of rarity 4 costs 4 * 5000 * 2 =
    /// 40000. Rank 1 comes to 0, as does a missing card or weapon.
    /// </summary>
    public static int CalcNeedMoney(CardInfo? card, weaponParameter? evolved) => card is null || evolved is null ? 0 : card.rarity * GoldPerRank * (evolved.rank - 1);

    /// <param name="message">Says why not, unless the slot holds that weapon already.</param>
    public static bool IsUsableWeaponCard(CardInfo card, weaponEvolve row, int slotIndex, ref string message)
    {
        // If no weapon is found for the slot, the card is refused without a message; -1 is the id
        // looked up for an empty slot.
        if (card.cacheCharaParameter is not { } chara || DataManager.weapon.get(card.WeaponReserve(slotIndex)?.weaponid ?? -1) is not { } held)
            return false;
        // The first rule that fails picks the message. In row.usable, ids of 0 or less don't make
        // a restriction: [0, 0] lets every character on to the rarity, home and job rules, while
        // [12, 0] turns away a card with ID 13.
        if (chara.master_flag == charaParameter.MasterFlag.DisableWeaponEvo)
            message = "武器無法進化的\n角色\n選擇中";
        else if (held.id == row.evol_dst)
            return false;
        else if (row.usable is { } usable && usable.Any(id => id > 0) && !usable.Contains(card.ID)
            || !row.IsEquipAbleByRarity(chara.rarity) || !row.IsEquipAbleByHome(chara.home) || !row.IsEquipAbleByJob(chara.jobtype))
            message = "選擇的\n角色\n無法裝備";
        else if (chara.CacheWeaponParamerter?.type != DataManager.weapon.get(row.evol_dst)?.type || held.rank < row.rank_limit)
            message = daWeapon.GetRankName(row.rank_limit) + "武器\n可進化";
        else
            return true;
        return false;
    }

    protected override bool IsUsableWeaponCard(CardInfo card, weaponEvolve row, ref string message) => IsUsableWeaponCard(card, row, SlotIndex, ref message);

    protected override void Initialize()
    {
        SetBoxOption(CardListItem.CardListDispType.WeaponEvoResource);
        _bottomInfo.Initialize(Object, ComposeBottomInfo.Option.CreateWepEvolevOption());
    }

    protected override void RedrawTop(bool listUpdate)
    {
        base.RedrawTop(listUpdate);
        ShowCost(CalcNeedMoney(BaseCard, ChosenWeapon));
        // Nothing to pay means that there is nothing to confirm, as while no card is chosen.
        if (_bottomInfo.NeedMoney <= 0)
            _bottomInfo.SetButtonEnable(false);
    }

    protected override void Check(CardInfo card)
    {
        (_baseWepParam, _newWepParam) = (Weapon!, ChosenWeapon!);
        // Each slot has one bit: with lockedWeapon 5 (binary 101) slots 0 and 2 are locked, and
        // for slot 1 the shift gives 2, whose lowest bit is 0.
        if ((card.lockedWeapon >> SlotIndex & 1) == 1)
            Notify($"{red}武器鎖住，武器無法進化。{end}");
        else if (IsGoldShort)
            Notify(NoGoldText);
        else
            Confirm(dialog =>
            {
                dialog.CreateWepEvolveDialog(Object, _cardResourceManager);
                dialog.SetMessage("確定要進化成以下的武器嗎？");
                dialog.CreateWepBaseItem(_baseWepParam);
                dialog.CreateWepEvoInfo(_newWepParam);
                dialog.SetWeaponIndex(SlotIndex);
            }, WarnOfLoss);
    }

    /// <summary>
    /// Up to three warnings are joined, each on its own condition: a held weapon of rank A or
    /// above, a new one of lower rank, and a skill on the held one. If none applies the text is
    /// empty, which WarnOfLoss takes as leave to go on.
    /// </summary>
    static string CreateBaseCheckText(weaponParameter held, weaponParameter evolved) =>
        (held.rank < (int)daWeapon.Rank.A ? "" : $"{(held.rank == (int)daWeapon.Rank.A ? pureRed : magenta)}（{daWeapon.GetRankName(held.rank)}）{end}RANK武器將覆蓋。\n")
        + (evolved.rank < held.rank ? "進化後的武器比現在RANK低！\n" : "")
        + (held.skill > 0 ? "BASE武器上加上武器Ability！\n" : "");

    void WarnOfLoss()
    {
        // The confirmation goes first, so that the second question doesn't open on top of it.
        CloseCheckDialog();
        if (CreateBaseCheckText(_baseWepParam, _newWepParam) is not "" and var warning)
            Ask(warning + "\n真的確定嗎？", ExecCompose);
        else
            ExecCompose();
    }

    void ExecCompose() =>
        Request(answer => DataManager.accessor.execCompose(answer, BaseCard!.idx, Selection, 0, SlotIndex), "WepEvolve", SeqComposeResult.ExecMode.WeaponEvolve);
}
