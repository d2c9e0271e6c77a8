namespace Veylorn.Engine;

/// <summary>How a picture is read. Where a narrower one is right it shows the same, and without a graphics card it is much quicker.</summary>
enum Filter
{
    /// <summary>Mixes the two copies that are nearest in size.</summary>
    AnySize,

    /// <summary>Nothing is drawn smaller than it is, so the smaller copies are not asked.</summary>
    NotSmaller,

    /// <summary>Each of its pixels lies on one of the screen's.</summary>
    PixelForPixel,
}
