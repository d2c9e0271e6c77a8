/*
 * Lists the boosts or the cost guides that the player owns and passes the choice on. Initialize
 * has to run before BringIn, which picks the list by the stored type. A tapped StrengthItem sends
 * SelectItem to this panel, which hides itself and asks for confirmation; the answer either goes
 * to the owner as a message or brings the list back.
 */
using static Veylorn.ItemCode;

namespace Veylorn;

/// <summary>Offers the boost items that the player owns. The confirmed one goes to the owner, who asks the server.</summary>
public sealed class PanelStrengthItemSelect : DialogBase
{
    public enum StrengthItemUseType { PartyCheck, MaxCostUp, Max }

    static readonly ItemCode[] Boosts = [STAMINA_02, EXP_UP_01, EXP_UP_02, ATK_UP_01, DEF_UP_01, SPD_UP_01];
    static readonly ItemCode[] Guides = [COST_UP_SILVER_01, COST_UP_SILVER_02, COST_UP_SILVER_03, COST_UP_GOLD_01, COST_UP_GOLD_02, COST_UP_GOLD_03];

    [Ui] UIEndlessGrid _list;
    StrengthItemUseType _useType;

    /// <summary>The fruit of the cover event is of use only on that event's own map.</summary>
    public static bool OffersFeverFruit => SeqMap.isCoverEventArea && DataManager.clientData.goEventArea == 0 && PanelRecoverSelect.IsCoverPlayable;

    bool TakesTaps => _isOpen && !_isPlayingTween;

    public void Initialize(SceneObject seqObj, StrengthItemUseType type, int useVal) => (_owner, _useType) = (seqObj, type);

    public override void BringIn()
    {
        base.BringIn();
        // PartyCheck and Max both get the boosts. The stock is checked again at each BringIn, so a
        // list brought back after a refusal is up to date.
        var owned = Array.FindAll(_useType == StrengthItemUseType.MaxCostUp ? Guides : Boosts,
            code => DataManager.user.player!.IsHadItem((int)code) && (code != STAMINA_02 || OffersFeverFruit));
        _list.Show<StrengthItem>(owned.Length, (row, index) => row.Initialize(Object, owned[index]));
    }

    protected override void Close()
    {
        if (!TakesTaps)
            return;
        Sfx.Play("SE_CANCEL");
        Dismiss(destroy: false);
        _owner?.Send("UseStrengthItemCancel");
    }

    protected override bool TakesBackKey => TakesTaps;
    protected override void OnBackKey() => Close();

    void SelectItem(StrengthItem row)
    {
        if (!TakesTaps)
            return;
        // Hidden, not destroyed: a refusal calls BringIn on this panel again, and a yes still
        // hands over its row.
        Dismiss(destroy: false);
        PanelCommonDialog.Ask(Object.Parent!, PanelV3QuickInfo.GetItemUseText(row.ItemId, 1), yes =>
        {
            if (yes)
                _owner?.Send("UseStrengthItem", row);
            else
                BringIn();
        }, (ItemCode)row.ItemId is EXP_UP_01 or EXP_UP_02 ? "確定" : "使用", "取消");
    }
}
