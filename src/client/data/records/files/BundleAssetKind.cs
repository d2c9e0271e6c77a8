namespace Veylorn;

/// <summary>What a downloaded bundle holds.</summary>
public enum BundleAssetKind { Object, Sound, Motion, Picture }
