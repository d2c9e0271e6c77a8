namespace Veylorn.Engine;

/// <summary>A picture that can be drawn. Screens compare <see cref="Name"/> with the one they want.</summary>
public partial class Texture(string name, int width, int height)
{
    public string Name { get; set; } = name;
    public int Width { get; } = width;
    public int Height { get; } = height;

    byte[]? _pixels;
    bool _isFinished;

    /// <summary>
    /// Red, green, blue, alpha for each pixel from the top left, colour not multiplied by alpha; null when only the screen holds them.
    /// Letters are white and have nothing but alpha.
    /// </summary>
    public byte[]? Pixels
    {
        get => _pixels ??= File is null ? null : PixelsOf(File)?.Pixels;
        init => _pixels = value;
    }

    /// <summary>The pixels can be had from it again, so they needn't stay in memory beside the screen's copy.</summary>
    byte[]? File { get; init; }

    /// <summary>Set where somebody stands alone on a clear ground: they breathe and blink wherever they are shown.</summary>
    public Living? Living { get; internal set; }

    /// <summary>Letters are drawn on whole screen pixels, or they blur.</summary>
    internal bool IsText { get; init; }

    /// <summary>The rows that the screen has not taken yet.</summary>
    internal (int From, int To) Stale { get; set; } = (0, height);

    internal GpuTexture? Gpu;

    /// <summary>For whoever looks into the pictures that the screen already has.</summary>
    public static bool KeepsPixels { get; set; }

    /// <summary>To be called when nothing more will be added: once the screen has the pixels, they are not kept here, too.</summary>
    internal void Finish()
    {
        _isFinished = true;
        if (Gpu is not null && Stale.From >= Stale.To)
            ForgetPixels();
    }

    /// <summary>The screen has them all now.</summary>
    internal void ForgetPixels()
    {
        if (File is not null || _isFinished && !KeepsPixels)
            _pixels = null;
    }

    /// <summary>To be called when <see cref="Pixels"/> hold something new, so that the screen takes them again.</summary>
    public void Changed() => Changed(0, Height);

    internal void Changed(int row, int rows) =>
        Stale = Stale.From >= Stale.To ? (row, row + rows) : (Math.Min(Stale.From, row), Math.Max(Stale.To, row + rows));

    /// <summary>Gives back what the screen holds of it. Drawn again, it is sent again.</summary>
    public virtual void Release()
    {
        Living?.Lids?.Release();
        Gpu?.Free();
        Gpu = null;
        Stale = (0, Height);
    }
}
