/*
 * Changes only the look of a rune weapon, keeping two models of the character to compare: one
 * wears the chosen card's look, the other the present one. RedrawTop calls DressModels, which
 * loads the models for a new character and otherwise just swaps their weapons; OnFrame waits for
 * the loading and dresses them again. Check and Reset both go through ConfirmLook, with the models
 * in opposite roles, to confirm and send the request. The large view borrows the first model and
 * must restore its size.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Where a rune weapon takes on the look of a weapon card, or its own again.</summary>
public sealed class PanelWepSkin : WeaponCardScreen
{
    public const string _playerPrefsWeaponSkinChangeOpenInfo = "WeaponSkinChangeOpenInfo";

    /// <summary>In the window that shows it large, the lines around a model would break up if it were drawn no finer than on the card.</summary>
    const int ModelPixels = 512, LargeModelPixels = 1024;
    const float ModelScale = 1.2f;

    /// <summary>The character as he would look with the chosen card, and as he looks now.</summary>
    [Ui] CharaModelWithRenderTexture _charaModel, _charaDefaultModel;
    [Ui] WeaponSkinBase _baseCardItem;

    PanelWeaponSkinCharaModelDialog? _modelDialog;
    /// <summary>
    /// Card ID of the character that the models were last created for; DressModels loads again only
    /// when it differs.
    /// </summary>
    int _modelCharaId;
    /// <summary>
    /// Set when both models are ordered and cleared by OnFrame once both have arrived.
    /// </summary>
    bool _isModelLoading;

    protected override PartyManager.ListType BaseListType => PartyManager.ListType.WeaponSkinBase;
    protected override PartyManager.ListType MaterialListType => PartyManager.ListType.WeaponSkinResource;
    protected override string HelpPage => daWeapon.WebURLOnlyHowToSkinChange;

    protected override bool CanBeBase(CardInfo card) => base.CanBeBase(card) && card.IsHaveRuneWeapon();
    protected override string ErrorText(DP_RESULT result) => $"因為發生錯誤而無法變更造型。\n(Err:{(int)result})";

    protected override void Initialize()
    {
        SetBoxOption(CardListItem.CardListDispType.WeaponSkinResource);
        _bottomInfo.Initialize(Object, ComposeBottomInfo.Option.CreateWepSkinOption());
        // _charaModel comes last because each call ends by showing it on the card, and its own
        // InitData has to run before that final showing.
        SetPixels(_charaDefaultModel, ModelPixels);
        SetPixels(_charaModel, ModelPixels);
    }

    void SetPixels(CharaModelWithRenderTexture model, int pixels)
    {
        // The card's picture takes the texture only when a model is shown, so the models are set
        // again after InitData; otherwise it could keep a texture of the former size.
        model.InitData(pixels, pixels);
        model.SetScale(ModelScale);
        _baseCardItem.SetTextureModel(_charaModel, _charaDefaultModel);
    }

    protected override void OnOpened()
    {
        if (LocalSettings.GetInt(_playerPrefsWeaponSkinChangeOpenInfo) != 0)
            return;
        // Leaving the Top state blocks sorting, resetting and the large view, which all test for
        // it, until BackToTop ends the notice.
        _state = DispState.Dialog;
        var dialog = Resources.Instantiate<PanelCommonTutorialDialog>("2D/Prefab/Common/Ver3/Panel_SkinChangeOpenDialog", _nullCheckDialog)!;
        dialog.Initialize(Object);
        dialog.BringIn(_ =>
        {
            dialog.Dismiss(destroy: true);
            // Stored on closing and not on opening, so a notice cut short by leaving the game
            // comes up again.
            LocalSettings.Set(_playerPrefsWeaponSkinChangeOpenInfo, 1);
            LocalSettings.Save();
            BackToTop();
        });
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_isModelLoading || !_charaModel.IsModelSet || !_charaDefaultModel.IsModelSet)
            return;
        _isModelLoading = false;
        _panelArcanaBox.SetResourceReleaseEnable(true);
        // The weapon is put on again because the slot or the card may have changed since the
        // loading began.
        DressModels();
    }

    protected override bool IsUsableWeaponCard(CardInfo card, weaponEvolve row, ref string message)
    {
        // Cards that would change nothing are refused without a message: with weaponid 40 and
        // skin_id 52, those that yield 40 or 52. The own look comes back through Reset instead.
        if (card.cacheCharaParameter?.master_flag == charaParameter.MasterFlag.DisableWeaponEvo)
            message = "目前選擇的\n角色\n無法變更造型";
        else if (Slot is not { } slot || row.evol_dst == slot.weaponid || row.evol_dst == slot.skin_id)
            return false;
        else if (row.HaveEquipRuleByChara() || row.IsNotSkinChange())
            message = "無法變更\n造型";
        else if (Weapon?.type != DataManager.weapon.get(row.evol_dst)?.type)
            message = "武器類型\n錯誤";
        else
            return true;
        return false;
    }

    protected override void RedrawTop(bool listUpdate)
    {
        base.RedrawTop(listUpdate);
        // The first reason that applies is shown; null means that nothing stands in the way.
        _panelArcanaBox.SetAttention(BaseCard is null ? "請先選擇基礎值"
            : !_panelArcanaBox.HasActiveCard ? "沒有作為對象的聖靈卡"
            : Weapon?.IsRuneWeapon() == true ? null : "請切換至刻印武器");
        // At most one card can be selected, so this is the price or 0. The cast makes the product
        // a long.
        ShowCost((long)daWeapon._weaponSkinChangePrice * Selection.Count);
        _bottomInfo.SetResetButtonEnable(Slot is { skin_id: > 0 });
        DressModels();
    }

    protected override void BackToTop()
    {
        _charaModel.ResetRotate();
        _charaDefaultModel.ResetRotate();
        base.BackToTop();
    }

    protected override void Check(CardInfo card)
    {
        if (IsGoldShort)
            Notify($"{red}由於金幣不足，因此無法進行變更。{end}\n\n請挑戰任務獲取金幣吧。\n");
        else
            ConfirmLook(_charaDefaultModel, _charaModel, ChosenWeapon, "將消費武器進化卡變更造型。\n可以嗎？",
                answer => DataManager.accessor.ExecSkinAdd(answer, card.idx, Selection, SlotIndex));
    }

    void Reset()
    {
        if (_state != DispState.Top || BaseCard is not { idx: > 0 } card || Slot is not { } slot)
            return;
        // Drops the chosen card and redraws, so that _charaModel wears the present look again and
        // can stand as the state before.
        OnChangeWepIndex();
        Sfx.Play("SE_FIX");
        _state = DispState.ResCheck;
        // Has to follow the redraw, in which DressModels gives both models the present look. The
        // next DressModels undoes it.
        _charaDefaultModel.ChangeMainWeapon(slot.weaponid);
        ConfirmLook(_charaModel, _charaDefaultModel, Weapon, "即將解除造型。可以嗎？", answer => DataManager.accessor.ExecSkinRemove(answer, card.idx, SlotIndex));
        // Needs the dialog that ConfirmLook has just had opened.
        _checkDialog!.SetSkinResetInfo(true);
    }

    /// <summary>
    /// The caller must have dressed both models already. The text for the first is always the
    /// slot's present look, while the second is named by the look passed in.
    /// </summary>
    void ConfirmLook(CharaModelWithRenderTexture before, CharaModelWithRenderTexture after, weaponParameter? look, string question, Action<Action<DP_RESULT>> send)
    {
        _baseCardItem.ResetCharaModel();
        Confirm(dialog =>
        {
            dialog.CreateWepSkinDialog(Object, _cardResourceManager);
            dialog.SetTitleText("確認變更");
            dialog.SetMessage(question);
            dialog.CreateWepSkinBaseItem(before, DataManager.weapon.get(Slot!.WeaponSkinId));
            dialog.CreateWepSkinChangeInfo(after, look);
        }, () =>
        {
            CloseCheckDialog();
            Request(send, "WepSkin", SeqComposeResult.ExecMode.WeaponSkinChange);
        });
    }

    void DressModels()
    {
        if (BaseCard is not { } card || Slot is not { } slot)
            return;
        if (card.ID != _modelCharaId)
        {
            (_modelCharaId, _isModelLoading) = (card.ID, true);
            // Switched on again by OnFrame when both models are there.
            _panelArcanaBox.SetResourceReleaseEnable(false);
            _charaModel.CreateCharaModel(card.ID, slot.WeaponSkinId);
            _charaDefaultModel.CreateCharaModel(card.ID, slot.WeaponSkinId);
        }
        // With no card chosen both models wear the present look.
        _charaModel.ChangeMainWeapon(ChosenWeapon?.id ?? slot.WeaponSkinId);
        _charaDefaultModel.ChangeMainWeapon(slot.WeaponSkinId);
    }

    void CreateModelViewWindow()
    {
        if (_state != DispState.Top || _modelDialog)
            return;
        Sfx.Play("SE_TOUCH");
        _modelDialog = Resources.Instantiate<PanelWeaponSkinCharaModelDialog>("2D/Prefab/WepSkin/Panel_WeaponSkinCharaModelDialog", _nullCheckDialog)!;
        // Must come before CreateWindow, which takes the model's texture at once. The callback
        // returns to the small size and so also gives the card its picture back.
        SetPixels(_charaModel, LargeModelPixels);
        _modelDialog.CreateWindow(_charaModel, closed: () => SetPixels(_charaModel, ModelPixels));
    }
}
