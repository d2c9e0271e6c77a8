/*
 * Holds the icon of one card or material and swaps it in when its texture has loaded. SetIcon asks
 * the texture manager for the picture and shows a dummy meanwhile; SetCharaIcon then starts a
 * routine that polls the manager. So SetIcon has to come first, with the manager already set.
 */
namespace Veylorn;

/// <summary>A card or material with its icon, as the check dialog shows it.</summary>
public abstract class ArcanaCheckTile : Component
{
    [Ui] protected Picture _iconTex;

    protected string _iconName = "";
    protected CardResourceManager? _texManager;
    protected SceneObject? _owner;
    protected ArcanaInfo? _arcanaInfo;

    Routine? _loading;

    public ArcanaInfo? arcanaInfo => _arcanaInfo;
    public CardInfo? cardInfo => _arcanaInfo?.cardInfo;
    public ArcanaItem? arcanaItem => _arcanaInfo?.itemInfo;

    protected void SetIcon(string name)
    {
        if (_iconName == name)
            return;
        _iconName = name;
        if (name.Length > 0)
            _texManager?.LoadIconTexture(name);
        _iconTex.Texture = name.Length > 0 ? _texManager?.GetDummyIconTex() : null;
    }

    protected static string IconOf(int id) => CharaPicture.Icon(id);

    /// <summary>Shows the icon as soon as it has come.</summary>
    public void SetCharaIcon()
    {
        if (_iconTex.Texture?.Name == _iconName)
            _iconTex.Enabled = true;
        else if (_iconName.Length > 0)
        {
            StopRoutine(_loading);
            _loading = StartRoutine(LoadIcon());
        }
    }

    IEnumerator LoadIcon()
    {
        Texture? icon;
        // Looks once a frame and reads _iconName anew, so a name changed during the wait is the
        // one searched for.
        while ((icon = _texManager?.GetTexture(_iconName)) is null)
            yield return null;
        yield return null;
        _iconTex.Texture = icon;
    }
}
