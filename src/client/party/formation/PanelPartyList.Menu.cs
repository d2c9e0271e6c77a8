/*
 * Clearing, copying and automatic forming suspend the panel through SetUpdateState while their
 * window is up, then change the model through _partyManager and redraw. The window panels are
 * created at first use and kept in their fields. Messages go through Tell, which suspends the
 * panel in the same way until the player answers.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

// What the player does to a party as a whole: renaming, clearing, copying, forming it automatically.
public sealed partial class PanelPartyList
{
    const int LongestName = 6;

    [Ui] InputField _curPartyName;

    PanelPartyMenu? _panelPartyMenu;
    PanelAutoParty? _panelAutoParty;

    /// <param name="name">In full width.</param>
    public static bool isValidName(string name) =>
        name.Length <= LongestName && !string.IsNullOrWhiteSpace(name) && StringUtil.ValidateTxt(name, WkitInputValidatorCustom.Validation.Veylorn) == name;

    /// <summary>Either counts until it has shrunk away.</summary>
    public bool IsPartyMenu() => _panelPartyMenu && _panelPartyMenu.IsOpenWindow();

    public bool IsAutoParty() => _panelAutoParty && _panelAutoParty.IsOpen();

    public void OnTouchAuto()
    {
        if (!_updatePanel)
            return;
        // It stays, and with it the last choices.
        if (!_panelAutoParty)
            _panelAutoParty = Resources.Instantiate<PanelAutoParty>("2D/Prefab/Party/Ver3/Panel_AutoParty", _nullPartyMenu)!;
        SetUpdateState(false);
        // A null filter forms nothing, but the panel wakes up in either case, and it does so
        // before forming because a failed attempt suspends it again through Tell.
        _panelAutoParty.BringIn(filter =>
        {
            SetUpdateState(true);
            if (filter is not null)
                FormAutomatically(filter);
        });
    }

    /// <summary>The hero goes with either kind of clearing.</summary>
    public void ClearCurrentParty(bool includeSub)
    {
        // Only the party that leads the tower needs a confirmation. On yes,
        // ResetTowerPartyList(-1) takes the lead away before Clear empties the party; on no, the
        // menu window stays open and ResetCurrentWindow readies it for another decision.
        if (!IsTower || !_partyManager.IsMainParty(_curPartyIdx))
        {
            Clear(includeSub);
            return;
        }
        PartyMessage.Show(_nullPartyMenu, $"{WkitFontColorTag.red}設為隊長中{WkitFontColorTag.end}\n要解除嗎？", yes =>
        {
            if (yes)
            {
                _partyManager.ResetTowerPartyList(-1);
                Clear(includeSub);
                return;
            }
            Sfx.Play("SE_CANCEL");
            _panelPartyMenu!.ResetCurrentWindow();
        }, "確定", "取消");
    }

    public void PasteTargetParty(int basePartyIdx, int targetPartyIdx)
    {
        // Closing comes first because it wakes the panel; after Tell it would undo the suspension
        // that must last as long as the message.
        ClosePartyMenu();
        _partyManager.CopyPartyToTarget(basePartyIdx, targetPartyIdx);
        // If the target is already on show, a redraw is enough; otherwise the owner turns to it,
        // so the player sees the result either way.
        if (targetPartyIdx == _curPartyIdx)
            Refresh();
        else
            _owner.SelectPartyFromPartyIndex(targetPartyIdx);
        Tell("覆蓋。", "SE_FIX");
    }

    public void ClosePartyMenu()
    {
        _panelPartyMenu?.CloseCurrentWindow();
        SetUpdateState(true);
    }

    void OnTapClearParty()
    {
        Sfx.Play("SE_TOUCH");
        if (Current.IsReaderOnly())
            Tell("隊長無法移除。");
        else
            OpenMenu(PanelPartyMenu.WindowType.Reset);
    }

    void OnTapCopyParty()
    {
        Sfx.Play("SE_TOUCH");
        OpenMenu(PanelPartyMenu.WindowType.Copy);
    }

    void OpenMenu(PanelPartyMenu.WindowType window)
    {
        _panelPartyMenu ??= Resources.Instantiate<PanelPartyMenu>("2D/Prefab/Party/Ver3/Panel_PartyMenu", _nullPartyMenu)!;
        SetUpdateState(false);
        _panelPartyMenu.Initialize(_partyManager, this, _curPartyIdx, window);
    }

    void Clear(bool includeSub)
    {
        ClosePartyMenu();
        Current.RemoveAllPartyMember(includeSub);
        // The heroic entry is kept apart from the member list, so it is removed separately, and
        // before Refresh, which reads the hero from the model.
        _partyManager.RemoveFromHeroicSkill(_curPartyIdx);
        Refresh();
    }

    void FormAutomatically(AutoFormFilter filter)
    {
        // Refresh runs even when forming fails, so the panel matches whatever the model now holds.
        var isFormed = new AutoFormPartyManager(_partyManager, filter, _curPartyIdx).Form(_isSupporterOpen);
        Refresh();
        _partyManager.ClearChangedFlgParty();
        if (!isFormed)
            Tell("該角色不存在無法選擇");
    }

    void CancelRenameParty() => _curPartyName.Value = GetCurrentPartyName();

    /// <summary>The field also submits when it only loses the keyboard.</summary>
    void ExecRenameParty()
    {
        // Line breaks go and the text is widened before the checks, so the comparison and the
        // length limit see the form that would be stored. An empty or unchanged name is dropped
        // without a message.
        var name = _curPartyName.Value.ReplaceLineEndings("").ToZenkaku() ?? "";
        if (name != "" && name != GetCurrentPartyName())
        {
            if (isValidName(name))
                SetPartyName(currentPartyType, _curPartyIdx, name);
            else
                Tell("輸入的名字無法使用。\n※名字最多６個字。圖文字等\n特殊文字無法使用。");
        }
        // Puts back the stored name on every path: the new one after success, the old one after a
        // refusal, such as a name of seven characters.
        CancelRenameParty();
    }

    void Tell(string message, string sound = "SE_TOUCH")
    {
        SetUpdateState(false);
        PartyMessage.Show(_nullPartyMenu, message, _ =>
        {
            Sfx.Play(sound);
            SetUpdateState(true);
        });
    }
}
