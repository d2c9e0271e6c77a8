namespace Veylorn;

/// <summary>Holds the sounds for the scripts of a model that goods have put up.</summary>
public sealed class InteriorAttachObjectBundleInfo : Component
{
    public InteriorAssetBundleInfo BundleInfo { get; } = new();
}
