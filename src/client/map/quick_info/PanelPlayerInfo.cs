/*
 * Shows the player's counts and lets the comment be changed. BringIn reads the values afresh and
 * makes the panel visible. The change button is off after a reset, and OnSubmitMessage turns it on
 * if the text differs from the saved comment. Success and failure of the request both end in Tell.
 */
using System.Globalization;
using static Veylorn.ProfileTexts;

namespace Veylorn;

/// <summary>The player's holdings and comment on one small sheet. The maps show the quick info in its place.</summary>
public sealed class PanelPlayerInfo : Component
{
    [Ui] SceneObject _nullPanel;
    /// <summary>Stones, gold, coins, rings, and days in a row.</summary>
    [Ui] Label[] _itemNum;
    [Ui] Label _ownCardNum, _restExpVal;
    [Ui] InputField _inputMessage;
    [Ui] Button _btnChangeMessage;

    readonly ScreenDialog _commonDialog;

    public PanelPlayerInfo() => _commonDialog = new(this);

    public void BringIn()
    {
        // Paired with _itemNum by position, so this order must match the labels; Zip stops at the
        // shorter of the two.
        long[] values = [Player.soulStone, Owned(ItemCode.GOLD), Owned(ItemCode.ARCANA_COIN), Owned(ItemCode.RING), DataManager.session.continuous_total];
        foreach (var (label, value) in _itemNum.Zip(values))
            label.Text = value.ToString("#,0", CultureInfo.InvariantCulture);
        _ownCardNum.Text = $"{Player.card?.Count() ?? 0}/{Player.cardMax}";
        // A negative next_exp shows dashes; otherwise 1500 with 1200 reached shows 300.
        _restExpVal.Text = Player.next_exp < 0 ? "---" : $"{Player.next_exp - Player.disp_exp}";
        ShowSavedComment();
        _nullPanel.Active = true;

        static long Owned(ItemCode item) => Player.GetItemNum((int)item);
    }

    public void Dismiss() => _nullPanel.Active = false;

    void ShowSavedComment() => (_inputMessage.Value, _btnChangeMessage.IsEnabled) = (Player.comment ?? "", false);
    void OnSubmitMessage() => _btnChangeMessage.IsEnabled = Take(_inputMessage, Player.comment) != (Player.comment ?? "");

    void ReqMessageChange() => Comment(this, _inputMessage.Value, () => Tell($"將留言更換為『{Player.comment}』了！"), SetErrorDialog);

    void SetErrorDialog(bool isInvalid) =>
        Tell(isInvalid ? "您輸入的文字無法進行使用。\n※留言最多可以使用１０個文字。\n特殊符號與連續數字無法使用。" : "發生錯誤。\n請再次進行設定。");

    void Tell(string message)
    {
        // Puts the saved comment back first, so that a refused text does not stay in the field.
        ShowSavedComment();
        _commonDialog.Tell(message);
    }
}
