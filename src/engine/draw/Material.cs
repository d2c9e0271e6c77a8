using System.Numerics;

namespace Veylorn.Engine;

/// <summary>How something is drawn: a shader's name and values by property name. A property that the shader lacks is kept and ignored.</summary>
public sealed class Material(string shader)
{
    readonly Dictionary<string, Vector4> _values = [];
    readonly Dictionary<string, Texture?> _textures = [];

    public string Name { get; set; } = shader;
    public string Shader { get; set; } = shader;

    /// <summary>From this queue on things let light through and are drawn from the back.</summary>
    public const int FirstClearQueue = 2450;

    /// <summary>Later queues are drawn over earlier ones.</summary>
    public int Queue { get; set; } = 2000;
    public int Version { get; private set; }

    public Texture? MainTexture { get => GetTexture("_MainTex"); set => Set("_MainTex", value); }
    public Color Color { get => GetColor("_Color"); set => Set("_Color", value); }

    /// <summary>Set here, or known to the shader.</summary>
    public bool Has(string property) =>
        _values.ContainsKey(property) || _textures.ContainsKey(property) || Engine.Shader.Find(Shader)?.Values.ContainsKey(property) == true;

    public void Set(string property, float value) => Set(property, new Vector4(value, 0, 0, 0));
    public void Set(string property, Color value) => Set(property, new Vector4(value.R, value.G, value.B, value.A));
    public void Set(string property, Vector4 value) { _values[property] = value; Version++; }
    public void Set(string property, Texture? value) { _textures[property] = value; Version++; }

    /// <summary>Moves and scales a texture's coordinates.</summary>
    public void SetPlacement(string texture, Vector2 scale, Vector2 offset) => Set(texture + "_ST", new Vector4(scale, offset.X, offset.Y));
    public void SetOffset(string texture, Vector2 offset) => Set(texture + "_ST", Placement(texture) with { Z = offset.X, W = offset.Y });
    public void SetScale(string texture, Vector2 scale) => Set(texture + "_ST", Placement(texture) with { X = scale.X, Y = scale.Y });

    Vector4 Placement(string texture) => _values.GetValueOrDefault(texture + "_ST", new(1, 1, 0, 0));

    /// <summary>Whether it looks the same until somebody sets something.</summary>
    internal bool IsSteady
    {
        get
        {
            foreach (var texture in _textures.Values)
                if (texture is RenderTexture || texture is not null && texture.Stale.From < texture.Stale.To)
                    return false;
            return Engine.Shader.Find(Shader) is not { IsTimed: true };
        }
    }

    internal bool TryGet(string property, out Vector4 value) => _values.TryGetValue(property, out value);

    public Vector4 GetVector(string property) => Find(property) ?? default;
    public Texture? GetTexture(string property) => _textures.GetValueOrDefault(property);

    public Color GetColor(string property) =>
        Find(property) is { } v ? new(v.X, v.Y, v.Z, v.W) : Color.White;

    /// <summary>The value set here, else the shader's own.</summary>
    Vector4? Find(string property) =>
        _values.TryGetValue(property, out var own) ? own
        : Engine.Shader.Find(Shader) is { } shader && shader.Values.TryGetValue(property, out var usual) ? usual : null;

    public Material Copy()
    {
        var copy = new Material(Shader) { Name = Name, Queue = Queue };
        foreach (var (key, value) in _values)
            copy._values[key] = value;
        foreach (var (key, value) in _textures)
            copy._textures[key] = value;
        return copy;
    }
}
