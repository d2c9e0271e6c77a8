/*
 * Shows on a cell whether its card is chosen, can be chosen or is barred, by an overlay, an arrow,
 * the select button and the picture's colour. SetSelectState serves cells that are tapped,
 * SetSelectStateSupporter those with a button; both get the overlay from OverlayFor and finish in
 * Paint. The display type must be set first, because it decides whether a noted card is dimmed.
 */
using static Veylorn.CardSelectState;

namespace Veylorn;

// Whether a card is chosen or can be; the owner decides, the cell shows it. What lies over the picture is made when first needed.
public sealed partial class CardListItem
{
    public static readonly Color ColorDisabled = new(0.392f, 0.392f, 0.392f), ColorRed = new(0.96f, 0.32f, 0.23f), ColorGreen = new(0.18f, 0.93f, 0.22f);

    static readonly Color ColorGrey = new(0.5f, 0.5f, 0.5f);

    /// <summary>A note has no text below it, and hangs lower to leave the face free.</summary>
    const int NoteDrop = 43;

    [Ui] SceneObject _nullSelectState, _nullSelectArrow;
    [Ui] Label _txtSelectBtn;

    CardSelectState? _selectState;
    CardSelectArrow? _selectArrow;

    /// <summary>
    /// None also when no overlay was ever made.
    /// </summary>
    public SelectState GetSelectState() => _selectState?.GetSelectState() ?? SelectState.None;
    /// <summary>
    /// Without effect until SetSelectState has made the overlay, so the state must be set first.
    /// </summary>
    public void SetCurrentSelectNum(long num) => _selectState?.SetCurrentSelectNum(num);
    public void SetStateTxt(bool showTxt) => _selectState?.HideInfoText(!showTxt);

    /// <param name="msg">In place of the state's own text.</param>
    /// <param name="setMsgBase">The text looks like a button.</param>
    public void SetSelectState(SelectState state, string msg = "", bool setMsgBase = false)
    {
        // OverlayFor returns null only for None, so the overlay exists here.
        if (state == SelectState.SelectingMultiple)
            OverlayFor(state)!.SetSelectingMultipleState();
        else
            OverlayFor(state)?.SetState(state, msg, setMsgBase);
        // Relies on the order in which SelectState declares its members. SelectingMultiple is
        // taken out, so its overlay stays at 0 instead of hanging 43 lower.
        var isOnlyNoted = state is >= SelectState.InOtherParty and <= SelectState.BattledTowerMember and not SelectState.SelectingMultiple;
        var dimsNoted = _curDispType is CardListDispType.CardList or CardListDispType.Reward
            or CardListDispType.SupporterSelect or CardListDispType.OwnHelperSupporterSelect;
        _selectState?.Object.LocalY = isOnlyNoted ? -NoteDrop : 0;
        // A noted card stays white in PartySelect but turns dark in CardList. None and whatever is
        // declared after it are white too.
        Paint(state >= SelectState.None || isOnlyNoted && !dimsNoted ? Color.White : ColorDisabled);
    }

    /// <summary>For candidates, which are chosen with their button.</summary>
    public void SetSelectStateSupporter(SelectState state, string msg = "")
    {
        OverlayFor(state)?.SetState(state, msg, setMsgBase: false);
        _supDetail?.ResetTweens();
        // The one answer drives the button, its text and the picture, so they cannot disagree.
        var canChoose = state is SelectState.Selecting or SelectState.IsSupporter or SelectState.InOtherParty or SelectState.InExpeditionParty
            or SelectState.NowSearching or SelectState.BattledTowerMember or >= SelectState.None;
        (_btnSelect.IsEnabled, _txtSelectBtn.Color) = (canChoose, canChoose ? Color.White : ColorGrey);
        Paint(canChoose ? Color.White : ColorDisabled);
    }

    /// <summary>
    /// True offers removal in red, false confirmation in green. The disabled colour is the same
    /// grey that SetSelectStateSupporter gives the text.
    /// </summary>
    public void SetSelectButtonState(bool isSelectedItem)
    {
        var text = isSelectedItem ? "移除" : "決定";
        _txtSelectBtn.Text = text;
        (_btnSelect.NormalColor, _btnSelect.DisabledColor) = (isSelectedItem ? ColorRed : ColorGreen, ColorGrey);
        _btnSelect.UpdateColor();
    }

    public void SetSelectArrow(bool show, CardSelectArrow.ArrowType type)
    {
        // Hiding does not create an arrow, so DisableItem can call this on cells that never had
        // one.
        if (show)
            _selectArrow ??= Resources.Instantiate<CardSelectArrow>("2D/Prefab/Party/Ver3/SelectArrow", _nullSelectArrow);
        _selectArrow?.Object.Active = show;
        _selectArrow?.SetType(type);
    }

    /// <summary>
    /// None never creates an overlay; it only reaches one that exists, which keeps clearing cheap
    /// for cells that were never marked. Once made, it is reused until DeleteResource.
    /// </summary>
    CardSelectState? OverlayFor(SelectState state) =>
        state == SelectState.None ? _selectState : _selectState ??= Resources.Instantiate<CardSelectState>("2D/Prefab/Party/Ver3/SelectState", _nullSelectState);

    /// <summary>
    /// Goes through the tap button, with the picture as its target, so that the button's own
    /// colouring starts from the same colour.
    /// </summary>
    void Paint(Color color)
    {
        (_btnColor.Target, _btnColor.NormalColor) = (_spriteCard.Picture, color);
        _btnColor.UpdateColor();
    }
}
