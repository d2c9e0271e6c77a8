/*
 * Shows which boosts are running and handles the item button, which has two roles. Normally a
 * press locks the panel and asks the parent to open the item choice; once SelectItemTarget has put
 * the panel into target selection, the same press, or the back button, gives the selection up and
 * unlocks everything. OnFrame polls the back button and keeps the boost labels current.
 */
namespace Veylorn;

// The boosts that are running, and the button that leads to more.
public sealed partial class PanelPartyCheck
{
    static readonly ItemCode[] BoostItems = [ItemCode.ATK_UP_01, ItemCode.DEF_UP_01, ItemCode.SPD_UP_01, ItemCode.EXP_UP_01];

    [Ui] Label _itemButtonTxt;
    [Ui] Grid _nullPowerUpInfo;

    /// <summary>By <see cref="StrengthLabelItem.Type"/>. All four boosts fit side by side, so none has to scroll.</summary>
    [Ui] StrengthLabelItem[] _labelItemList;
    bool _selectTarget;

    /// <summary>The player chooses the member who gets an experience boost.</summary>
    public void SelectItemTarget(StrengthItem item)
    {
        // SetInput disables the item button too, so the line below has to come after it to turn
        // the button back on as the way out.
        SetInput(false, allowBack: false);
        (_selectTarget, _itemButton.IsEnabled, _itemButtonTxt.Text) = (true, IsItemUsable(), "放棄");
        ShowArrows(false);
        _partyCheckSelecter.Page.SelectUseItemTarget(item);
    }

    protected override void OnFrame()
    {
        // Target selection comes before the party list, so one press of the back button ends only
        // one of them.
        if (_selectTarget && SequenceManager.PollBackButton(this))
            selectUseItem(playSE: true);
        else if (_fadeBG.Active && _partySelList && SequenceManager.PollBackButton(_partySelList))
            BringPartySelList();
        UpdateBoosts();
    }

    void UpdateBoosts()
    {
        // The player is gone while the game returns to its title.
        if (DataManager.user.player is not { } player)
            return;
        var hasItem = PanelStrengthItemSelect.OffersFeverFruit && player.IsHadItem((int)ItemCode.STAMINA_02);
        foreach (var code in BoostItems)
            hasItem |= player.IsHadItem((int)code);
        _itemButton.Object.Active = hasItem && !SequenceManager.IsTutorial();

        for (var i = 0; i < _labelItemList.Length; i++)
        {
            var (line, type) = (_labelItemList[i], (StrengthLabelItem.Type)i);
            // The index is the type. The ITEM_DISABLE line appears just where items can't be used,
            // and there the running boosts stay hidden.
            var isShown = type == StrengthLabelItem.Type.ITEM_DISABLE ? !IsItemUsable() : IsItemUsable() && StrengthLabelItem.IsRunning(type);
            // Labels are initialized and the grid laid out only on a change, not in every frame.
            if (isShown == line.Object.Active)
                continue;
            line.Object.Active = isShown;
            line.Initialize(type);
            _nullPowerUpInfo.Reposition();
        }
    }

    void OnClickUseItem() => selectUseItem(playSE: true);
    void resetCharaItems() => _partyCheckSelecter.Page.SelectUseItemTarget(null);

    void selectUseItem(bool playSE)
    {
        if (playSE)
            Sfx.Play(_selectTarget ? "SE_CANCEL" : "SE_TOUCH");
        if (!_selectTarget)
        {
            SetInput(false, allowBack: false);
            _parent.Send("OnClickUseItem");
            return;
        }
        (_selectTarget, _itemButtonTxt.Text) = (false, "道具");
        ShowArrows(true);
        resetCharaItems();
        // Unlocks the input and runs the party check again, so the start button doesn't come back
        // for a party that may not set out.
        resetButtons();
    }
}
