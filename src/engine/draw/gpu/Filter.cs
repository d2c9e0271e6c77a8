namespace Veylorn.Engine;

/// <summary>How a picture is read. Where a narrower one is right it shows the same, and without a graphics card it is much quicker.</summary>
enum Filter
{
    /// <summary>Mixes the two copies that are nearest in size.</summary>
    AnySize,

    /// <summary>For the interface, where nothing recedes: only the smallest copy that is still as fine as the screen. That is also sharper.</summary>
    OneSize,

    /// <summary>Nothing is drawn at half its size or less, so the smaller copies are not asked.</summary>
    FullSize,

    /// <summary>Each of its pixels lies on one of the screen's.</summary>
    PixelForPixel,
}
