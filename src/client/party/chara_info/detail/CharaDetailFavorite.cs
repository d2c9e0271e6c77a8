/*
 * Shows whether the card is the player's favourite and asks the panel to change that. The tap does
 * not touch the button itself: its look changes when UpdateFavoriteState next reads the player's
 * data.
 */
using static Veylorn.CharaInfo;

namespace Veylorn;

/// <summary>Makes the character the player's favourite, or ends that.</summary>
public sealed class CharaDetailFavorite : CharaDetailBase
{
    [Ui] Sprite _btnBase;
    [Ui] Label _txtBtn;

    bool _isFavoriteChara;

    public void UpdateFavoriteState()
    {
        // CreateDetail sets the panel; before that there is no card to compare with.
        if (!_panelParent)
            return;
        _isFavoriteChara = DataManager.user.player?.favorite == Card.ID;
        (_txtBtn.Text, _btnBase.SpriteName) = _isFavoriteChara ? ("解除", "Com_Button02_Normal05") : ("設定", "Com_Button02_Normal06");
    }

    protected override bool Fill(charaParameter chara)
    {
        UpdateFavoriteState();
        return MenuType is not (SideMenuType.Helper or SideMenuType.RuneSet or SideMenuType.DestinyShop);
    }

    void OnSelectFavorite()
    {
        PlaySE();
        // Sends the opposite of the state last shown.
        _panelParent.SelectFavoriteCharacter(!_isFavoriteChara);
    }
}
