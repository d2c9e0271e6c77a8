namespace Veylorn;

[Unbuilt("tint, blinking and facing of a body")]
public sealed class CharaMaterial : Component;
