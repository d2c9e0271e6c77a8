namespace Veylorn;

/// <summary>One asset of a bundle.</summary>
/// <param name="_path">As in "Bundle/Tutorial".</param>
public sealed record AssetBundleInfo(string _path, string _name);
