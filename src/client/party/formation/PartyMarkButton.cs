namespace Veylorn;

/// <summary>Makes the shown party the one for quests, for the vortex or for the tower, and shows when it is.</summary>
public sealed class PartyMarkButton : Component
{
    [Ui] Button _button;
    [Ui] Sprite _sprite;
    [Ui] SyncedClip _blink;

    string _spriteSet = "", _spriteChosen = "", _spriteEmpty = "";

    public void Initialize(bool isOffered, string set, string chosen, string empty) =>
        (Object.Active, _spriteSet, _spriteChosen, _spriteEmpty) = (isOffered, set, chosen, empty);

    public void Show(bool isChosen, bool isEmpty)
    {
        _sprite.SpriteName = isChosen ? _spriteChosen : isEmpty ? _spriteEmpty : _spriteSet;
        _button.IsEnabled = !isChosen && !isEmpty;
        _blink.IsHeld = !_button.IsEnabled;
    }
}
