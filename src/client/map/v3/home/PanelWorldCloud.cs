namespace Veylorn;

/// <summary>The clouds over a home's world. They take the colours of the vignette that is shown.</summary>
public sealed class PanelWorldCloud : Component
{
    static readonly int[] Opacities = [200, 255, 150, 200, 200, 255, 200, 255, 255, 200];

    [Ui] Widget[] _sprite;

    public void SetColor(Color[]? colors)
    {
        foreach (var (i, cloud) in _sprite.Index())
            cloud.Color = i < colors?.Length ? colors[i] : Color.White.WithAlpha(Opacities[i % Opacities.Length] / 255f);
    }
}
