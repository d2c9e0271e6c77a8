namespace Veylorn;

/// <summary>How one background gives way to another. An "R" runs backwards; "FF" and "RR" go and return the same way.</summary>
public enum eFieldChangePattern
{
    kMosaic, kRasterScroll, kRotScroll, kRotScrollR, kBreak, kBreakR, kRotScrollFF, kRotScrollRR, kBreakFF, kBreakRR,
    kCVortex, kCVortexR, kCircle, kCircleR, kCBox, kCBoxR,
    kReedShapeRight, kReedShapeRightR, kReedShapeLeft, kReedShapeLeftR, kReedShapeH, kReedShapeHR,
    kHexagram, kHexagramR, kStar, kStarR, kStars1, kStars2, kStars3, kStars4, kStars5, kCut, kMax,
}
