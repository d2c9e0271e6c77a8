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
    Texture? _charaTexture;
    Routine? _loading;

    public void Initialize(SceneObject? owner, int characterId, string message)
    {
        _owner = owner;
        RequestAssetBundle(characterId);
        _message.Text = message;
        if (_message.Width < DefaultTxtWidth)
            _message.Object.LocalX = DefaultTxtWidth - _message.Width;
    }

    public void BringIn() => _inAnimation.Play();

    void RequestAssetBundle(int characterId)
    {
        StopRoutine(_loading);
        _character.Object.Active = false;
        if (characterId < 1)
            return;
        var name = $"cha_2d_wholeLong_{characterId:D5}";
        if (!DataManager.file.isServerFileExists(AssetBundleShortPath, name))
            return;
        _charaFileName = name;
        AssetBundleManager.Get().LoadRequest(typeof(Texture), AssetBundlePath, name, AssetBundleManager.ePriority.High, ignoreErr: true);
        _loading = StartRoutine(LoadAssetBundle());
    }

    IEnumerator LoadAssetBundle()
    {
        _charaTexture = null;
        while ((_charaTexture = AssetBundleManager.Get().GetObject<Texture>(_charaFileName)) is null)
            yield return null;
        _character.Texture = _charaTexture;
        _character.Enabled = _character.Object.Active = true;
    }
}
