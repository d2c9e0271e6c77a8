namespace Veylorn;

/// <summary>
/// The pictures of cards and runes that one screen shows. It counts what the screen asked for, so that a long list can
/// drop what it has scrolled past.
/// </summary>
public sealed class CardResourceManager : Component
{
    public enum CardTexType { Tanzaku, Card, Icon, Rune, Max }

    public const string _dummyIconName = "cha_2d_icon_Blank", _emptyIconName = "cha_2d_icon_empty";

    static readonly string[] Folders = ["Bundle/Card_LongVer3", "Bundle/Card_OrgSize", "Bundle/Card_Icon", "Bundle/Party"];

    /// <summary>A name stands here as often as it was asked for.</summary>
    readonly List<string> _textureList = [];
    readonly Dictionary<string, CardTexType> _texTypeDic = [];
    int _loadReqNum;
    Texture? _dummyTanzTex, _dummyIconTex, _emptyIconTex;

    static AssetBundleManager Assets => AssetBundleManager.Get();

    public bool IsReady() => true;
    public int GetTextureNum() => _textureList.Count;

    /// <summary>Whether a picture is there or on its way. One that was dropped meanwhile is forgotten.</summary>
    public bool IsExist(string name)
    {
        if (!_textureList.Contains(name))
            return false;
        if (Assets.IsAssetInMemory(typeof(Texture), name) || Assets.IsLoadingObject(typeof(Texture), name))
            return true;
        _textureList.Remove(name);
        return false;
    }

    public void LoadTanzakuTexture(string name) => Load(name, CardTexType.Tanzaku);
    public void LoadCardTexture(string name) => Load(name, CardTexType.Card);
    public void LoadIconTexture(string name) => Load(name, CardTexType.Icon);
    public void LoadRuneTexture(string name) => Load(name, CardTexType.Rune);

    /// <summary>The picture if it has come; one that was dropped is asked for again.</summary>
    public Texture? GetTexture(string name)
    {
        if (IsExist(name))
            return Assets.GetObject<Texture>(name);
        LoadRequestTexture(name);
        return null;
    }

    /// <summary>Asks again for a picture that the screen has asked for before.</summary>
    public void LoadRequestTexture(string name)
    {
        if (_texTypeDic.TryGetValue(name, out var type))
            Load(name, type);
    }

    public void removeIconTexture(string name) => _textureList.Remove(name);

    public Texture? GetDummyTanzTex() => _dummyTanzTex ??= Resources.Load<Texture>("2D/Texture/Common/cha_2d_tanz_Blank");
    public Texture? GetDummyIconTex() => _dummyIconTex ??= Resources.Load<Texture>("2D/Texture/Common/" + _dummyIconName);
    public Texture? GetEmptyIconTex() => _emptyIconTex ??= Resources.Load<Texture>("2D/Texture/Card/" + _emptyIconName);

    /// <summary>Drops everything that belongs to the scene, once the screen has loaded more than so many pictures and nothing is on its way.</summary>
    public void UnloadResouces(int maxCount, bool force)
    {
        if (Assets.isLoadRequestFile() || !force && _loadReqNum <= maxCount)
            return;
        Assets.ReleaseAll(force: false, bGC: false);
        _textureList.Clear();
        _loadReqNum = 0;
    }

    /// <summary>The same, but what this screen still lists stays.</summary>
    public void UnloadResoucesOther(int maxCount)
    {
        if (!Assets.isLoadRequestFile() && _loadReqNum > maxCount)
            UnloadResoucesOther();
    }

    public void UnloadResoucesOther()
    {
        Assets.ReleaseAllWithIgnoreList(bGC: false, _textureList);
        _loadReqNum = _textureList.Count;
    }

    public void Load(string name, CardTexType type)
    {
        if (!IsExist(name))
        {
            Assets.LoadRequest(typeof(Texture), Folders[(int)type], name);
            _loadReqNum++;
            _texTypeDic.TryAdd(name, type);
        }
        _textureList.Add(name);
    }
}
