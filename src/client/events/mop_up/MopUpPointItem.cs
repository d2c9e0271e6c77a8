namespace Veylorn;

/// <summary>How many points of one kind the player holds.</summary>
public sealed class MopUpPointItem : Component
{
    [Ui] Label _labelPoint;
    [Ui] Picture _AssetBundleTexture;

    public void Initialize(string iconName, long points)
    {
        _labelPoint.Text = CoverTexts.Points(points);
        _AssetBundleTexture.LoadTextureFromBundle("MopUp", iconName, Object);
    }
}
