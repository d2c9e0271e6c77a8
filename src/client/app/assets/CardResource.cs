namespace Veylorn;

/// <summary>The large picture of a card: a texture or, where the server has one, a material that moves.</summary>
public sealed class CardResource
{
    public const string TexturePath = "Bundle/Card_OrgSize", MaterialPath = "Bundle/Card_Material";

    // Foil: every few seconds a band of light runs over it.
    static CardResource() => Shader.Add(new("CardFoil", """
        vec4 color = picture(uv) * tint;
        float off = uv.x + uv.y * 0.6 - fract(now.x / 4.0) * 3.0;
        vec3 hue = 0.5 + 0.5 * cos(6.2832 * (uv.x + uv.y + now.x / 8.0 + vec3(0.0, 0.33, 0.67)));
        vec3 light = mix(hue, vec3(1), 0.35) * exp(-off * off * 60.0) * 0.6 + hue * 0.08;
        return vec4(1.0 - (1.0 - color.rgb) * (1.0 - light), color.a);
        """) { Solid = false, TwoSided = true });

    /// <summary>The picture asked for last. One that comes late must not take its place.</summary>
    string? _wanted;

    public Texture? Texture { get; private set; }
    public Material? Material { get; private set; }

    public static string GetMaterialName(string texName) => texName + "_mat";

    public static bool MaterialExists(string texName) => DataManager.file.isServerFileExists("Card_Material", GetMaterialName(texName));

    /// <summary>Shows the picture and answers true, or begins to load it.</summary>
    /// <param name="texName">As in "cha_2d_card_07015".</param>
    public bool SetOrLoad(Picture uiTex, string texName)
    {
        var (type, name, path) = Find(_wanted = texName);
        if (Take(AssetBundleManager.Get().GetObject(type, name)))
        {
            Set(uiTex);
            return true;
        }
        AssetBundleManager.Get().LoadRequest(type, path, name);
        return false;
    }

    /// <summary>Shows the picture as soon as it is there, and calls back; within this call, and true, when it is there already.</summary>
    public bool SetOrLoad(Picture uiTex, string texName, Action callback)
    {
        var (type, name, path) = Find(_wanted = texName);
        var isHere = AssetBundleManager.Get().IsAssetInMemory(type, name, path);
        AssetBundleManager.Get().LoadRequest(type, path, name, AssetBundleManager.ePriority.Normal, (_, info) =>
        {
            if (_wanted == texName)
                Show(uiTex, info.assetObject);
            callback();
        }, ignoreErr: true);
        return isHere;
    }

    /// <summary>Waits for the picture and shows it, if the widget is still there.</summary>
    /// <param name="immediate">Read it within the frame if it is on the device.</param>
    public IEnumerator Load(Picture uiTex, string texName, bool immediate)
    {
        var (type, name, path) = Find(_wanted = texName);
        var assets = AssetBundleManager.Get();
        if (immediate)
            assets.GetObjectImmediate(type, name, path);
        object? picture = null;
        assets.LoadRequest(type, path, name, AssetBundleManager.ePriority.Normal, (_, info) => picture = info.assetObject);
        do
            yield return null;
        while (picture is null);
        if (_wanted == texName)
            Show(uiTex, picture);
        yield return null;
    }

    void Show(Picture uiTex, object picture)
    {
        Take(picture);
        if (uiTex)
            Set(uiTex);
    }

    public void Set(Picture uiTex)
    {
        if (Material is not null)
            SetMaterial(uiTex, Material);
        else
            SetTexture(uiTex, Texture);
    }

    /// <summary>Lets the cache forget the picture. Whoever shows it keeps it.</summary>
    public void Release()
    {
        if (_wanted is not null && Find(_wanted) is var (type, name, path))
            AssetBundleManager.Get().ReleaseObject(type, path, name, bGC: false);
    }

    public static void Clear(Picture uiTex) => SetTexture(uiTex, null);

    public static void SetMaterial(Picture uiTex, Material material) => (uiTex.Texture, uiTex.Material) = (material.MainTexture, material);

    public static void SetTexture(Picture uiTex, Texture? texture) => (uiTex.Texture, uiTex.Material) = (texture, null);

    static (Type Type, string Name, string Path) Find(string texName) =>
        MaterialExists(texName) ? (typeof(Material), GetMaterialName(texName), MaterialPath) : (typeof(Texture), texName, TexturePath);

    bool Take(object? picture)
    {
        if (picture is null)
            return false;
        (Texture, Material) = (picture as Texture, picture as Material);
        return true;
    }
}
