/*
 * Shows a character's card and flips it with two tweens, one for the back and one for the face.
 * InitCard or SetInitCardBack dresses the card, and OpenAnimation and CloseAnimation start a flip.
 * The first tween's finish handler starts the second, and the second's handler settles _isOpen.
 * _state tells the handlers which way the card is turning.
 */
namespace Veylorn;

/// <summary>A character's card that turns over. Its back shows the rarity; that of the hidden card does so only as a hint.</summary>
public sealed partial class CasinoCard : Component
{
    public enum CasinoCardType { HighAndLow_Open, HighAndLow_Close, HighAndLow_Under }
    enum AnimState { In, Out, Max }

    const string CasinoCardBackTextureName = "casino_card_back_l";

    [Ui] SceneObject _holder;
    [Ui] Picture _cardTexture, _cardBack, _secretBack;
    [Ui] Tween _faceTween, _backTween, _secretTween;

    CasinoCardType _type;
    AnimState _state = AnimState.Max;
    int _charaId, _rarity;
    bool _isOpen;

    public static CasinoCard Create(SceneObject parent) => Resources.Instantiate<CasinoCard>("2D/Prefab/CasinoRoulette/CasinoCard", parent)!;

    /// <summary>
    /// Turns true when the face is fully wide and false when the back is, so callers can wait on it
    /// for either flip.
    /// </summary>
    public bool IsCardOpen() => _isOpen;
    public int GetRarity() => _rarity;
    public int GetCardNumber() => _charaId;
    public void EnableCard(bool on) => Object.Active = on;

    public void InitCard(int charaId, CasinoCardType type)
    {
        EnableCard(true);
        (_charaId, _rarity) = (charaId, DataManager.chara.get(charaId)?.rarity ?? 0);
        SetCardBack(_rarity, type);
        _cardTexture.ShowBuiltIn(null);
        // An id of 0 or less leaves the face without a picture.
        if (charaId > 0)
            _cardTexture.LoadTextureFromBundle("Card_OrgSize", CharaPicture.Card(charaId), Object);
    }

    public void SetCardBack(int rarity, CasinoCardType type)
    {
        // Rarities below 3 share one back, 3 has its own, and 4 and up share the third.
        var back = "Card/" + rarity switch { < 3 => "card_reverse_v00_00", 3 => "card_reverse_v00_01", _ => "card_reverse_v00_02" };
        (_type, _holder.LocalScale) = (type, new(type == CasinoCardType.HighAndLow_Under ? 0.1f : 0.8f));
        // The hidden card wears a neutral back, and the one that betrays its rarity goes to
        // _secretBack for SecretAnimation to show.
        if (type == CasinoCardType.HighAndLow_Close)
        {
            _cardBack.LoadTextureFromBundle(CasinoUtil.Folder, CasinoCardBackTextureName, Object);
            _secretBack.ShowBuiltIn(back);
        }
        else
            _cardBack.ShowBuiltIn(back);
    }

    public void SetInitCardBack(int rarity, CasinoCardType type)
    {
        // Hides a hint left from the card before, which would otherwise give away this one.
        _secretBack.Object.Active = false;
        SetCardBack(rarity, type);
    }

    public void OpenAnimation()
    {
        // _state stays In after the card has opened, so a second call does nothing until it has
        // been closed.
        if (_state == AnimState.In)
            return;
        // Cards of the row beneath turn without a sound.
        if (_type != CasinoCardType.HighAndLow_Under)
            Sfx.Play("SE_HL_CARD_OPEN");
        _state = AnimState.In;
        _backTween.PlayForward();
    }

    public void CloseAnimation()
    {
        // A card that was not opened has nothing to turn back.
        if (_state != AnimState.In)
            return;
        (_state, _secretBack.Object.Active) = (AnimState.Out, false);
        _faceTween.PlayReverse();
    }

    public void SecretAnimation()
    {
        _secretBack.Object.Active = true;
        _secretTween.Restart();
    }

    // Each side narrows to an edge before the other one widens.
    void FinishCardBackAnimation()
    {
        // Reached at the end of both flips: opening goes on to the face, while closing ends here
        // and resets the state.
        if (_state == AnimState.In)
            _faceTween.PlayForward();
        else
            (_isOpen, _state) = (false, AnimState.Max);
    }

    void FinishCardAnimation()
    {
        // Closing starts with the face, so the back is still to come; opening ends here.
        if (_state == AnimState.Out)
            _backTween.PlayReverse();
        else
            _isOpen = true;
    }
}
