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
    CharaInfo? _panelCharaInfo;
    PanelCommonDialog? _invalidDialog;
    PanelRuneSetCheckDialog? _finalCheckDialog;
    PanelWebDialog? _webDialog;

    public void Initialize(SceneObject owner, CardResourceManager resourceManager, ModelCameraInfo modelCamera, Camera camera, SceneObject root3D) =>
        (_owner, _resourceManager, _uiCamera, _modelRoot) = (owner, resourceManager, camera, root3D);

    public void SetInfo(CharaResultInfo result)
    {
        _charaResult = result;
        _weaponInfo.SetInfo(result.now!, _modelRoot!);
        _setMain.SetRunes(_resourceManager, result.now!.GetRuneSlotNum(), result.prev?.runes ?? [], result.runeIds ?? [], areNew: !result.IsChangeWeapon(), CreateMultiSpDialog);
    }

    void OnTapDecide()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        var (before, after) = (_charaResult.prev, _setMain.GetDispRunesInSlot());
        int[] decided = [.. after.Select(rune => rune.RuneId).Where(id => id != daRune.InvalidRuneId)];
        if (daRune.CheckCombination(DataManager.weapon.get(_charaResult.now!.weaponid), decided) == daRune.SetResultType.MultiSp)
            CreateMultiSpDialog();
        else if (!_finalCheckDialog)
        {
            _finalCheckDialog = PanelRuneSetCheckDialog.Create(_nullDialog)!;
            _finalCheckDialog.BringIn(_resourceManager, before?.GetRuneSlotNum() ?? 0, before?.runes ?? [], after, sets => Send(sets ? decided : null));
        }
    }

    /// <param name="decided">Null gives the loose runes up.</param>
    void Send(int[]? decided)
    {
        SequenceManager.ShowProgressIcon(true);
        if (decided is null)
            DataManager.accessor.ExecResetRuneSet(Answered);
        else
            DataManager.accessor.ExecRuneSet(Answered, _charaResult.cardIdx, decided, _charaResult.weaponIndex);

        void Answered(DP_RESULT result)
        {
            SequenceManager.ShowProgressIcon(false);
            if (result == DP_RESULT.OK)
                _owner?.Send(decided is null ? "CallDecideResetRunes" : "CallDecideRunes");
            else
                SequenceManager.SetErrorWindow(_ => _finalCheckDialog?.ResetResult(), $"因為發生錯誤而無法{(decided is null ? "結束" : "設置刻印")}。\n(Err:{(int)result})", "OK");
        }
    }

    void CreateMultiSpDialog()
    {
        if (!_invalidDialog)
            _invalidDialog = PanelCommonDialog.Ask(_nullDialog, "特殊刻印選擇了多個\n因此無法進行設置。");
    }

    void OnTapReset()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        _setMain.ResetRunePosition();
    }

    void OnTapInfo()
    {
        if (!_webDialog)
            _webDialog = this.OpenHelp(daRune.WebURLRuneDetail, "HELP");
    }

    void OnTapCharaInfo()
    {
        if (DataManager.user.player!.GetCardInfoByIndex(_charaResult.cardIdx) is not { } card)
            return;
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            _setMainRoot.Active = false;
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
