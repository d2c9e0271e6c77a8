using SkiaSharp;

namespace Veylorn.Art;

/// <summary>What nothing may lie over where the picture is shown: somebody's face, or the trunk from shoulders to hips.</summary>
/// <param name="Box">In the picture's pixels, from its top left.</param>
public readonly record struct BodyPart(bool IsFace, SKRect Box);
