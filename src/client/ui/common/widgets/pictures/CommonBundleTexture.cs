namespace Veylorn;

/// <summary>Fills a widget with a picture of a bundle.</summary>
public sealed class CommonBundleTexture : Component
{
    Picture? _textureObj;
    string _path = "", _fileName = "";

    /// <summary>The picture is shown, or there is none to wait for.</summary>
    public bool IsCompleted { get; private set; }

    /// <param name="defaultTexutre">Stands in; without one the widget stays unseen until it has a picture.</param>
    public void Initialize(Picture? textureObj, Texture? defaultTexutre)
    {
        if (!textureObj)
            return;
        _textureObj = textureObj;
        if (defaultTexutre is not null)
            Show(defaultTexutre);
        else if (_textureObj.Texture is null)
            _textureObj.Enabled = false;
    }

    /// <param name="path">The folder below "Bundle".</param>
    public void SetAssetBundle(string path, string fileName)
    {
        (_path, _fileName) = (path, fileName);
        if (_textureObj?.Texture?.Name == fileName)
            return;
        if (!DataManager.file.isServerFileExists(path, fileName))
        {
            DebugUtils.LogError($"{nameof(CommonBundleTexture)}::{nameof(SetAssetBundle)} bundle is not found. [{path}/{fileName}]");
            IsCompleted = true;
            return;
        }
        IsCompleted = false;
        AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/" + path, fileName, AssetBundleManager.ePriority.High, (_, asset) =>
        {
            if (this && (_path, _fileName) == (path, fileName))
                SetTexture((Texture)asset.assetObject);
        }, ignoreErr: true);
    }

    public void SetTexture(Texture? texture)
    {
        Show(texture);
        IsCompleted = true;
    }

    void Show(Texture? texture)
    {
        _textureObj?.Texture = texture;
        _textureObj?.Enabled = true;
    }
}
