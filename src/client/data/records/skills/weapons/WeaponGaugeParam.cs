namespace Veylorn;

/// <summary>A colour step of the strength gauges: the strength that fills the gauge, and its gradient.</summary>
public sealed record WeaponGaugeParam(int value, Color colorTop, Color colorBottom);
