/*
 * Draws a card's state as a plate with a logo or caption, and below it a text that is either plain
 * or on a button. SetState looks the state up in Looks and fills the plate;
 * SetSelectingMultipleState swaps the plate for a count of copies. Both end in SetInfo, which
 * keeps the plain text and the button from showing together. _curState remembers the last state
 * set, even one that hides the panel.
 */
namespace Veylorn;

/// <summary>Lies over a card and says that it is chosen, or why it is taken or can't be chosen.</summary>
public sealed class CardSelectState : Component
{
    public enum SelectState
    {
        Selecting, InvalidCard, SameCharacter, CostOver, NeedEncount, DifferentWeapon, IsSupporter, InOtherParty, InExpeditionParty,
        InSearcher, InSearcherSupporter, InSearcherHeroic, NowSearching, SelectingMultiple, InSearcherTower, InSearcherSupporterTower,
        InSearcherHeroicTower, BattledTowerMember, IsHeroicSkill, SelectableTowerBothGone, SelectableTowerMainGone, SelectableTowerSupportGone,
        None, Max,
    }

    public const string StateBlueBaseSpriteName = "main_gui_box_04_blue", StateRedBaseSpriteName = "main_gui_box_04_red";

    const string Chosen = "main_gui_logo_selecet", Refused = "main_gui_logo_selecet_no", Fought = "main_gui_logo_selecet_Already";
    const string InTower = "【Veylorn之塔】\n設定成員";
    const int InfoMargin = 16;

    /// <summary>The plate shows a logo or a caption; the text below it is the default.</summary>
    static readonly Dictionary<SelectState, (string Logo, string Caption, string Text)> Looks = new()
    {
        [SelectState.Selecting] = (Chosen, "", "卸下"),
        [SelectState.InvalidCard] = (Refused, "", "無法選擇這個聖靈"),
        [SelectState.SameCharacter] = (Refused, "", "無法登錄相同角色"),
        [SelectState.CostOver] = (Refused, "", "超出Cost值"),
        [SelectState.NeedEncount] = (Refused, "", "達成\n邂逅任務\n變成夥伴吧！"),
        [SelectState.DifferentWeapon] = (Refused, "", "這種武器\n無法進化"),
        [SelectState.IsSupporter] = ("", "羈絆Ability\n設定中", ""),
        [SelectState.InOtherParty] = ("", "其他的據點\n出擊中", ""),
        [SelectState.InExpeditionParty] = (Refused, "", ""),
        [SelectState.InSearcher] = ("", "隊伍\n同伴", ""),
        [SelectState.InSearcherSupporter] = ("", "羈絆Ability\n已設定", ""),
        [SelectState.InSearcherHeroic] = ("", "英雄技能\n設置中", ""),
        [SelectState.NowSearching] = ("", "探索\n派遣中", ""),
        [SelectState.SelectingMultiple] = (Refused, "", ""),
        [SelectState.InSearcherTower] = ("", InTower, ""),
        [SelectState.InSearcherSupporterTower] = ("", InTower, ""),
        [SelectState.InSearcherHeroicTower] = ("", InTower, ""),
        [SelectState.BattledTowerMember] = (Fought, "", ""),
        [SelectState.IsHeroicSkill] = (Refused, "", "英雄\n技能\n已設定"),
        [SelectState.SelectableTowerBothGone] = (Fought, "", ""),
        [SelectState.SelectableTowerMainGone] = (Fought, "", ""),
        [SelectState.SelectableTowerSupportGone] = (Fought, "", "僅有羈絆Ability\n的角色\n已經進行過出擊"),
    };

    [Ui] SceneObject _nullPanel, _nullBox, _nullInfo, _nullSelectBox;
    [Ui] Sprite _stateBase, _stateTxt, _infoBase, _textBase;
    [Ui] Label _stateTxtLabel, _stateInfo, _buttonLabel, _txtSelectNum;

    SelectState _curState = SelectState.None;

    public SelectState GetSelectState() => _curState;
    public bool IsDisplayButtonObject() => _nullPanel.Active && _infoBase.Object.Active;
    /// <summary>
    /// Showing again works only if there is plain text. SetInfo empties _stateInfo when the words
    /// go on the button, so the plain backing can't come back beside it.
    /// </summary>
    public void HideInfoText(bool hide) => _textBase.Object.Active = !hide && _stateInfo.Text != "";
    public void HideCaptionText(bool hide) => _stateTxtLabel.Object.Active = !hide;
    public void SetCurrentSelectNum(long num) => _txtSelectNum.Text = $"{num}張";

    /// <param name="setMsgBase">The text stands on what looks like a button: a tap does what it says.</param>
    public void SetState(SelectState state, string message, bool setMsgBase)
    {
        _curState = state;
        // None and Max have no entry in Looks, so they hide the whole panel and leave its old
        // sprites and texts untouched until the next visible state.
        _nullPanel.Active = Looks.TryGetValue(state, out var look);
        if (!_nullPanel.Active)
            return;
        (_nullBox.Active, _nullSelectBox.Active) = (true, false);
        // Only the refusing logo gets the red plate; states with a caption and those that have
        // already fought stay blue.
        _stateBase.SpriteName = look.Logo == Refused ? StateRedBaseSpriteName : StateBlueBaseSpriteName;
        (_stateTxt.SpriteName, _stateTxtLabel.Text) = (look.Logo, look.Caption);
        _stateTxt.Enabled = look.Logo != "";
        // An empty message falls back to the state's default, so CostOver with "" shows its cost
        // text, while InvalidCard with a reason shows that reason. InOtherParty drops the message
        // it is given and keeps just its caption.
        SetInfo(state == SelectState.InOtherParty ? "" : message == "" ? look.Text : message, setMsgBase);
    }

    public void SetSelectingMultipleState()
    {
        // A repeated call must not reach the end, where the count goes back to 1 and would
        // overwrite the number already chosen. After any other state the count starts again at 1.
        if (_curState == SelectState.SelectingMultiple)
            return;
        _curState = SelectState.SelectingMultiple;
        (_nullPanel.Active, _nullBox.Active, _nullSelectBox.Active) = (true, false, true);
        SetInfo("張數變更", onButton: true);
        SetCurrentSelectNum(1);
    }

    void SetInfo(string text, bool onButton)
    {
        // Blank text hides this whole part, whichever of the two forms was asked for.
        _nullInfo.Active = !string.IsNullOrWhiteSpace(text);
        (_buttonLabel.Text, _stateInfo.Text) = onButton ? (text, "") : ("", text);
        (_infoBase.Object.Active, _textBase.Object.Active) = (onButton, !onButton);
        // Comes after the text is set, so that the backing is measured from the label as it now
        // stands: a height of 40 gives 56.
        _textBase.Height = _stateInfo.Height + InfoMargin;
    }
}
