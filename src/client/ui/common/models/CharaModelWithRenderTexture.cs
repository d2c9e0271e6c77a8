namespace Veylorn;

/// <summary>A character's model in a flat screen.</summary>
[Unbuilt("the model")]
public sealed partial class CharaModelWithRenderTexture : Component;
