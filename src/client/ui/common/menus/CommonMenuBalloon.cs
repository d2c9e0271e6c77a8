/*
 * Fills a balloon with a text and a character's picture. Initialize sets the text at once and
 * starts a routine that loads the picture, which stays hidden until it has arrived; BringIn plays
 * the entrance separately and does not wait for it.
 */
namespace Veylorn;

/// <summary>A speech balloon at the menu button, with the picture of who speaks.</summary>
public sealed class CommonMenuBalloon : Component
{
    public const string AssetBundleShortPath = "Trimmed_WholeLong", AssetBundlePath = "Bundle/" + AssetBundleShortPath;

    /// <summary>Shorter texts end where one of this width would.</summary>
    const int DefaultTxtWidth = 336;

    [Ui] ClipPlayer _inAnimation;
    [Ui] Label _message;
    [Ui] Picture _character;

    SceneObject? _owner;
    string _charaFileName = "";
    Routine? _loading;

    public void Initialize(SceneObject? owner, int characterId, string message)
    {
        _owner = owner;
        RequestAssetBundle(characterId);
        _message.Text = message;
        // A text 200 wide is moved to 336 - 200 = 136.
        if (_message.Width < DefaultTxtWidth)
            _message.Object.LocalX = DefaultTxtWidth - _message.Width;
    }

    public void BringIn() => _inAnimation.Play();

    void RequestAssetBundle(int characterId)
    {
        // Ends a load still running for the former character, so its late picture can't replace
        // the new one.
        StopRoutine(_loading);
        _character.Object.Active = false;
        // With an id below 1, or no such file on the server, the balloon shows its text alone.
        if (characterId < 1)
            return;
        var name = CharaPicture.WholeLong(characterId);
        if (!DataManager.file.isServerFileExists(AssetBundleShortPath, name))
            return;
        _charaFileName = name;
        _loading = StartRoutine(LoadAssetBundle());
    }

    IEnumerator LoadAssetBundle()
    {
        Texture? picture = null;
        AssetBundleManager.Get().LoadRequest(typeof(Texture), AssetBundlePath, _charaFileName, AssetBundleManager.ePriority.High,
            (_, asset) => picture = (Texture)asset.assetObject, ignoreErr: true);
        // Checks once a frame until the load callback has filled the local variable.
        while (picture is null)
            yield return null;
        _character.Texture = picture;
        _character.Enabled = _character.Object.Active = true;
    }
}
