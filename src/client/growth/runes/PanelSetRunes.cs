/*
 * Connects the rune board with the server. Initialize must precede SetInfo, which fills the weapon
 * panel and the board. OnTapDecide checks the combination and opens the confirmation dialog; its
 * answer goes to Send, which makes the request. On success the owner gets a message naming what
 * was done; on failure the dialog is unlocked again.
 */
namespace Veylorn;

/// <summary>The screen on which runes are set. It tells the result scene once the server knows the player's choice.</summary>
public sealed class PanelSetRunes : Component
{
    [Ui] SceneObject _setMainRoot, _nullCharaInfo, _nullDialog;
    [Ui] RuneSetMain _setMain;
    [Ui] SimpleWeaponInfo _weaponInfo;

    SceneObject? _owner, _modelRoot;
    CardResourceManager _resourceManager = null!;
    Camera _uiCamera = null!;
    CharaResultInfo _charaResult = null!;
    CharaLvInfo _lvInfo = null!;
    int _weaponIndex;
    CharaInfo? _panelCharaInfo;
    PanelCommonDialog? _invalidDialog;
    PanelRuneSetCheckDialog? _finalCheckDialog;
    PanelWebDialog? _webDialog;

    public void Initialize(SceneObject owner, CardResourceManager resourceManager, ModelCameraInfo modelCamera, Camera camera, SceneObject root3D) =>
        (_owner, _resourceManager, _uiCamera, _modelRoot) = (owner, resourceManager, camera, root3D);

    public void SetInfo(CharaResultInfo result)
    {
        (_charaResult, _lvInfo, _weaponIndex) = (result, result.now!, result.weaponIndex);
        _weaponInfo.SetInfo(_lvInfo, _modelRoot!);
        // The board has to know the slot count and the resource manager before SetRunes builds its
        // slots and items. The last argument lets it show this screen's notice when it refuses a
        // special rune.
        _setMain.Initialize(_resourceManager, result.prev, _lvInfo, result.IsChangeWeapon(), CreateMultiSpDialog);
        _setMain.SetRunes(result.runeIds ?? []);
    }

    void OnTapDecide()
    {
        Sfx.Play("SE_TOUCH");
        var (before, after) = (_charaResult.prev, _setMain.GetDispRunesInSlot());
        // Ids in slot order without the empty places. The list is fixed at this tap and is what
        // will be sent.
        int[] decided = [.. after.Select(rune => rune.RuneId).Where(id => id != daRune.InvalidRuneId)];
        // Needed although the board refuses a second special rune, because the board checks swaps,
        // not the runes it starts with.
        if (daRune.CheckCombination(DataManager.weapon.get(_lvInfo.weaponid), decided) == daRune.SetResultType.MultiSp)
            CreateMultiSpDialog();
        else if (!_finalCheckDialog)
        {
            _finalCheckDialog = PanelRuneSetCheckDialog.Create(_nullDialog)!;
            // Without an earlier state the left side shows no slots and no runes. An answer of
            // false becomes null, which makes Send reset.
            _finalCheckDialog.BringIn(_resourceManager, before?.GetRuneSlotNum() ?? 0, before?.runes ?? [], after, sets => Send(sets ? decided : null));
        }
    }

    /// <param name="decided">Null gives the loose runes up.</param>
    void Send(int[]? decided)
    {
        SequenceManager.ShowProgressIcon(true);
        // An empty array would still go to ExecRuneSet; null is what selects the reset.
        if (decided is null)
            DataManager.accessor.ExecResetRuneSet(result => Answered(result, "CallDecideResetRunes", "因為發生錯誤而無法結束。\n(Err:"));
        else
            DataManager.accessor.ExecRuneSet(result => Answered(result, "CallDecideRunes", "因為發生錯誤而無法設置刻印。\n(Err:"), _charaResult.cardIdx, decided, _weaponIndex);

        // Shared by both requests; the caller gives the message for success and the opening of the
        // error text. The result code and the closing bracket are added here, and closing the
        // window unlocks the confirmation dialog.
        void Answered(DP_RESULT result, string message, string error)
        {
            SequenceManager.ShowProgressIcon(false);
            if (result == DP_RESULT.OK)
                _owner?.Send(message);
            else
                SequenceManager.SetErrorWindow(_ => _finalCheckDialog?.ResetResult(), $"{error}{(int)result})", "OK");
        }
    }

    /// <summary>
    /// Called for a refused swap on the board and for a refused decision. While the notice is open,
    /// no second one is made.
    /// </summary>
    void CreateMultiSpDialog()
    {
        if (!_invalidDialog)
            _invalidDialog = PanelCommonDialog.Ask(_nullDialog, "特殊刻印選擇了多個\n因此無法進行設置。");
    }

    void OnTapReset()
    {
        Sfx.Play("SE_TOUCH");
        _setMain.ResetRunePosition();
    }

    void OnTapInfo()
    {
        if (!_webDialog)
            _webDialog = this.OpenHelp(daRune.WebURLRuneDetail, "HELP");
    }

    void OnTapCharaInfo()
    {
        // If the card is not found, the tap does nothing, not even a sound.
        if (DataManager.user.player!.GetCardInfoByIndex(_charaResult.cardIdx) is not { } card)
            return;
        Sfx.Play("SE_TOUCH");
        // The change of panels runs inside the transition's callback, not at the tap.
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            _setMainRoot.Active = false;
            // Created and initialized on first use; OnClickExit hides it, and later visits show
            // the same panel again.
            if (!_panelCharaInfo)
                (_panelCharaInfo = CharaInfo.Create(_nullCharaInfo)!).Initialize(_uiCamera, Object, CharaInfo.SideMenuType.Compose, _modelRoot, null);
            _panelCharaInfo.Show(card, CharaInfo.SideMenuType.RuneSet);
        });
    }

    void OnClickExit()
    {
        _setMainRoot.Active = true;
        _panelCharaInfo?.Hide();
    }
}
