namespace Veylorn;

/// <summary>A rectangle on the field by its centre and its full size; its y and height run along the field's z.</summary>
public record struct HitRect(float x, float y, float width, float height);
