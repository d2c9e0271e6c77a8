/*
 * Sends the requests that strengthen, restyle or combine cards and weapons. Most changes to a
 * single card go through Grow, which copies the card before sending, compares it with the player's
 * card once the answer is there, and leaves the difference in user.player.composeInfo for the
 * screens. Runes take two steps: drawing puts a result made from rune.compose into composeInfo,
 * and setting or resetting clears rune.compose. Alchemy has no base card and dispatches its answer
 * by hand.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// Everything that makes a card or its weapon stronger.
public sealed partial class DataAccessor
{
    /// <summary>
    /// In the tutorial the path names only the tutorial step, not the materials. The growth is
    /// still measured on baseidx, with -1 for no weapon slot.
    /// </summary>
    public void execCompose(Action<DP_RESULT> callback, long baseidx, long[] materials, int expup_id) =>
        Grow(SequenceManager.IsTutorial() ? (ApiPath)$"/tutorial?tid={user.player!.tutorial}" : $"/card/compose?ba={baseidx}{materials:mt}&expup_id={expup_id}",
            callback, baseidx, -1, null, TakeSuccess);

    public void execCompose(Action<DP_RESULT> callback, long baseidx, IEnumerable<PanelArcanaBox.SelectedArcana>? materials, int expup_id, int wepNo)
    {
        // Read once, so that path and form agree: the tutorial request carries no form, the
        // ordinary one has its materials there.
        var isTutorial = SequenceManager.IsTutorial();
        Grow(isTutorial ? (ApiPath)$"/tutorial?tid={user.player!.tutorial}" : $"/card/compose?ba={baseidx}&expup_id={expup_id}",
            callback, baseidx, wepNo, isTutorial ? null : MaterialForm(materials, wepNo), (answer, growth) =>
            {
                TakeSuccess(answer, growth);
                growth.runeIds = rune.compose.rest_rune;
            });
    }

    /// <summary>
    /// Shared by both ways to compose. The character's quest is looked up here because Growth alone
    /// doesn't do it.
    /// </summary>
    static void TakeSuccess(Answer answer, CharaResultInfo growth)
    {
        checkNewBondQuest(growth);
        growth.successMode = answer.Number("success");
    }

    /// <summary>Gives a weapon another look.</summary>
    public void ExecSkinAdd(Action<DP_RESULT> callback, long baseidx, IEnumerable<PanelArcanaBox.SelectedArcana>? materials, int wepNo) =>
        Grow($"/weapon/skin_add?ba={baseidx}", callback, baseidx, wepNo, MaterialForm(materials, wepNo));

    public void ExecSkinRemove(Action<DP_RESULT> callback, long baseidx, int wepNo)
    {
        var form = new WebForm();
        AddWeapon(form, wepNo);
        // The weapon's id is sent beside its slot number; when the card or the weapon isn't found,
        // it is left out.
        if (user.player?.GetCardInfoByIndex(baseidx)?.WeaponReserve(wepNo) is { } weapon)
            form.Add("wi", weapon.weaponid);
        Grow($"/weapon/skin_remove?ba={baseidx}", callback, baseidx, wepNo, form);
    }

    void Grow(ApiPath path, Action<DP_RESULT> callback, long baseidx, int wepNo, WebForm? form, Action<Answer, CharaResultInfo>? more = null)
    {
        // A deep copy, because a reference could show the card's new values once the answer is
        // taken in, and no growth would be seen.
        var before = user.player?.GetCardInfoByIndex(baseidx)?.DeepCopy();
        Send(path, callback, answer =>
        {
            // Null when the player no longer has the card. Then composeInfo keeps its earlier
            // value and the caller's extra step is skipped.
            if (Growth(before, baseidx, wepNo) is not { } growth)
                return;
            // Completes the growth before it is put into composeInfo, where others can read it.
            more?.Invoke(answer, growth);
            user.player!.composeInfo = growth;
        }, form);
    }

    /// <summary>Draws runes, which then wait to be set.</summary>
    public void ExecRuneGetCompose(Action<DP_RESULT> callback, long baseidx, IEnumerable<PanelArcanaBox.SelectedArcana>? materials, int wepNo) =>
        Send($"/weapon/lot_rune?ba={baseidx}", callback, _ => user.player!.composeInfo = rune.compose.CreateCharaResultInfo(), MaterialForm(materials, wepNo));

    public void ExecRuneSet(Action<DP_RESULT> callback, long baseidx, int[]? runeIds, int wepNo)
    {
        // InvalidRuneId marks a slot without a rune and is not sent; the other ids keep their
        // order.
        var form = new WebForm();
        foreach (var id in runeIds ?? [])
            if (id != daRune.InvalidRuneId)
                form.Add("rl", id);
        AddWeapon(form, wepNo);
        Send($"/weapon/set_rune?ba={baseidx}", callback, _ => rune.compose.Clear(), form);
    }

    public void ExecResetRuneSet(Action<DP_RESULT> callback) => Send($"/weapon/reset_rune", callback, _ => rune.compose.Clear());

    /// <summary>Makes a weapon of others.</summary>
    public void ExecAlchemy(Action<DP_RESULT> callback, IEnumerable<PanelArcanaBox.SelectedArcana> selectedArcanas, int eventId, int execCnt)
    {
        ApiPath path = $"/weapon/compose?";
        // Cards go by index, and evolution materials are repeated once per piece: a count of 3
        // adds three wia entries. Other kinds of item are reported and left out.
        foreach (var (card, item, count) in Chosen(selectedArcanas))
        {
            if (item is null)
                path.With("mt", card);
            else if (item.cardType == CardType.WeaponEvolve)
                for (var i = 0; i < count; i++)
                    path.With("wia", item.itemId);
            else
                DebugUtils.AssertionFailed($"錬金の素材(アイテム)が不正です。 type:{item.cardType} ID:{item.itemId}");
        }
        // An event id of 0 means no event, and a count below 1 is not sent either.
        if (eventId != 0)
            path.With("eid", eventId);
        if (execCnt > 0)
            path.With("c", execCnt);
        Send(path, callback, answer =>
        {
            if (!answer.IsOk)
                return;
            // Emptied before the dispatch, so that cards noted by this answer are not cleared with
            // those of an earlier one.
            RewardManager.ClearNewCardList();
            answer.Dispatch();
            if (answer.Has("effect_id"))
                SeqReward.AlchemyEffectPattern = answer.Number("effect_id");
            alchemyEvent.isEventWeapon = answer.Flag("is_event_weapon");
            // Only a true counts, so true, false and null give true, false and false. Without a
            // list the earlier array stays.
            alchemyEvent.eventWeaponRareList = (answer["is_chara_directing"] as List<object?>)?.Select(one => one is true).ToArray() ?? alchemyEvent.eventWeaponRareList;
        }, mode: DispatchMode.ByHand);
    }

    /// <summary>
    /// Hands dispInfo back with the result, so the caller needn't keep it.
    /// </summary>
    public void ExecExpansion(Action<DP_RESULT, DispExpansionAbility> callback, DispExpansionAbility dispInfo) =>
        Send($"/expansion/set?cid={dispInfo._charaId}&eid={dispInfo._expansionId}&lv_idx={dispInfo._lvIndex}", result => callback(result, dispInfo));
}
