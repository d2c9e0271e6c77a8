using System.Globalization;

namespace Veylorn;

/// <summary>Goods that paint a character's picture onto one of their surfaces.</summary>
public class CharaGoodsInteriorTexture : CharaGoodsInteriorBase
{
    /// <summary>The picture of a character alone has an id so much higher than that with the buddy.</summary>
    protected const int SinglePictureOffset = 2;

    [Ui(Optional = true)] protected Renderer? _targetRenderer;

    protected int _targetMaterialIndex;

    /// <summary>Every copy of a template has materials of its own.</summary>
    protected Material? _targetMaterial;

    string _textureProperty = "", _bundlePath = "";

    /// <summary>{0} stands for the character's id.</summary>
    string _bundleFilename = "";

    public override void Initialize()
    {
        _targetMaterial = _targetRenderer?.Materials.ElementAtOrDefault(_targetMaterialIndex);
        if (_targetMaterial is not null)
            Paint(null);
    }

    protected override int[] DeleteCharaList(int[] ids) => Array.FindAll(ids, HasPicture);

    protected bool HasPicture(int id) => DataManager.file.isServerFileExists(_bundlePath, FileOf(id));

    protected override IEnumerator Show(charaParameter? chara)
    {
        if (_targetMaterial is null || _bundlePath.Length == 0 || _bundleFilename.Length == 0)
        {
            _loadErrorNo = _targetMaterial is null ? LoadError.kNullMaterial : LoadError.kBundlePathOrFilenameError;
            yield break;
        }
        if (chara is null)
            Paint(null);
        else
        {
            var id = chara.cid + (IsAttrFlag(GoodsAttr.kSinglePortrait) && IsSinglePortrait() ? SinglePictureOffset : 0);
            yield return LoadDataRoutineWaitUtil(new LoadWaitData(typeof(Texture), "Bundle/" + _bundlePath, FileOf(id), asset => Paint((Texture)asset)));
        }
    }

    /// <summary>Shows what the server has ready made under that name in place of the ordinary model; without it, the picture.</summary>
    protected IEnumerator ShowTemplateOr(IEnumerator picture, string template, SceneObject? ordinary, SceneObject? node)
    {
        var isReadyMade = Target is not null && HeadquartersInteriorLoader.Exists(template);
        ordinary?.Active = !isReadyMade;
        return isReadyMade ? ShowTemplate(template, node ?? Object) : picture;
    }

    /// <summary>Without a picture the surface is hidden, and the plain cloth or board behind it shows.</summary>
    void Paint(Texture? picture)
    {
        _targetMaterial!.Set(_textureProperty.Length > 0 ? _textureProperty : "_MainTex", picture);
        if (_targetRenderer!.Materials.Length == 1)
            _targetRenderer.Enabled = picture is not null;
    }

    string FileOf(int id) => string.Format(CultureInfo.InvariantCulture, _bundleFilename, id);
}
