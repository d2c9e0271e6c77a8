/*
 * Draws a character's card with a model in it and passes taps on to the owner given in Initialize.
 * SetTextureModel supplies two models, of which only the first is shown and reacts to taps here;
 * ResetCharaModel restarts both for a comparison. The owner gets its messages by method name, so
 * those names must match.
 */
namespace Veylorn;

/// <summary>The card of a character with his model, which shows the weapon's look and strikes when it is tapped.</summary>
public sealed class WeaponSkinBase : Component
{
    const float MotionFade = 0.3f;

    [Ui] CachedPicture _charaIcon;
    [Ui] Sprite _cardFrameTop, _cardFrameBtm;
    [Ui] Label _name;
    [Ui] TurningModelPicture _textureModel;
    [Ui] WeaponStatusShort _weaponStatus;
    [Ui] SceneObject _nullEventAbility;

    SceneObject? _listPanel;
    CharaModelWithRenderTexture[] _models = [];

    public void Initialize(CardResourceManager resourceManager, SceneObject owner, CardInfo card)
    {
        // Frames are numbered against the rarity index: index 0 takes the pictures ending in 03,
        // index 3 those in 00.
        var frame = 3 - CardInfo.GetRarityIndex(card.rarity);
        (_cardFrameTop.SpriteName, _cardFrameBtm.SpriteName) = ($"prt_gui_tnzk_Top{frame:D2}", $"prt_gui_tnzk_Bottom{frame:D2}");
        (_listPanel, _name.Text) = (owner, PartyManager.getNameFromMemberData(card));
        _charaIcon.ShowIcon(resourceManager, card.ID);
        SetEventAbility(card);
    }

    public void SetWeaponStatus(int weaponId, bool isLocked) => _weaponStatus.SetWeaponData(weaponId, isLocked);
    /// <summary>
    /// A null card hides the mark.
    /// </summary>
    public void SetEventAbility(CardInfo? card) => _nullEventAbility.Active = card is not null && CardListItem.HasEventAbility(card, PartyManager.PartyType.Normal);

    public void SetTextureModel(CharaModelWithRenderTexture model, CharaModelWithRenderTexture defaultModel)
    {
        // The order counts: OnTapModel moves the first one.
        _models = [model, defaultModel];
        _textureModel.Show(model);
    }

    /// <summary>Side by side the two walk in step.</summary>
    public void ResetCharaModel()
    {
        foreach (var model in _models)
        {
            // A fade of 0 switches at once, so neither model lags behind in a blend.
            model.CrossFadeMotion(eCharaMotionState.MotionWalk, 0);
            model.ResetAnimation();
        }
    }

    void OnTapModel()
    {
        // Until SetTextureModel has run the array is empty, the pattern fails and the tap does
        // nothing.
        if (_models is not [var model, _] || !model.IsPlayAnimation(eCharaMotionState.MotionWin))
            return;
        model.CrossFadeMotion(eCharaMotionState.MotionAttack, MotionFade);
        // Queued, so that walking resumes after the strike and doesn't replace it.
        model.CrossFadeQueuedMotion(eCharaMotionState.MotionWalk, MotionFade);
    }

    void OnCardTap() => _listPanel?.Send(nameof(OnCardTap));
    /// <summary>
    /// Reaches CreateModelViewWindow in PanelWepSkin, which nothing calls directly; renaming it
    /// there would break the zoom.
    /// </summary>
    void OnTapZoom() => _listPanel?.Send("CreateModelViewWindow");

    void OnInfoSelect()
    {
        Sfx.Play("SE_TOUCH");
        // The message is sent from the transition's callback, and not directly on the tap.
        SequenceManager.StartTransition(TransitionType.Fade, () => _listPanel?.Send("OnButtonSelect"));
    }
}
