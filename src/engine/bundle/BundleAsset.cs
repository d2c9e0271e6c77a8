namespace Veylorn.Engine;

/// <summary>What a bundle's payload is: an encoded picture, sound or model, or the text of a template, material, clip or atlas.</summary>
public enum BundleAsset : byte { Text = 1, Texture, Sound, Template, Material, Clip, Atlas, Model }
