using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Draws one picture in the game's manner.</summary>
public sealed partial class Ink : IDisposable
{
    readonly SKPaint _paint = new() { IsAntialias = true };

    public SKCanvas Canvas { get; }
    public float Width { get; }
    public float Height { get; }

    /// <summary>Chance that falls the same way each time for the same name.</summary>
    public Random Chance { get; }

    public Ink(SKCanvas canvas, float width, float height, int seed)
    {
        (Canvas, Width, Height) = (canvas, width, height);
        // A seeded generator gives the same numbers in every version of the runtime.
        Chance = new(seed);
    }

    /// <summary>Set where a single figure may come to life on the screen.</summary>
    internal Vitality? Vitality { get; init; }

    public float Between(float low, float high) => low + (high - low) * Chance.NextSingle();

    /// <summary>
    /// Nobody holds most shapes after this, and the collector would free them in the middle of the stroke: the library
    /// works with their bare address.
    /// </summary>
    void Draw(SKPath path)
    {
        Canvas.DrawPath(path, _paint);
        GC.KeepAlive(path);
    }

    public void Fill(SKPath path, Tone tone)
    {
        path = Given(path);
        if (tone.Colors.Length > 1)
        {
            Shade(path, tone.Colors);
            return;
        }
        _paint.Color = tone.Colors[0];
        Draw(path);
    }

    public void Fill(string shape, Tone tone) => Fill(Shapes.Svg(shape), tone);

    public void Box(float left, float top, float right, float bottom, float radius, Tone tone)
    {
        using var box = Shapes.Box(left, top, right, bottom, radius);
        Fill(box, tone);
    }

    public void Oval(float x, float y, float radiusX, float radiusY, Tone tone)
    {
        using var oval = Shapes.Oval(x, y, radiusX, radiusY);
        Fill(oval, tone);
    }

    public void Dot(float x, float y, float radius, Tone tone) => Oval(x, y, radius, radius, tone);

    public void Line(SKPath path, SKColor color, float width)
    {
        path = Given(path);
        _paint.Color = color;
        _paint.Style = SKPaintStyle.Stroke;
        _paint.StrokeWidth = width;
        _paint.StrokeCap = SKStrokeCap.Round;
        _paint.StrokeJoin = SKStrokeJoin.Round;
        Draw(path);
        _paint.Style = SKPaintStyle.Fill;
    }

    public void Line(string shape, SKColor color, float width) => Line(Shapes.Svg(shape), color, width);

    /// <summary>A filled shape with its contour.</summary>
    public void Shape(SKPath path, Tone tone, SKColor line, float width)
    {
        Fill(path, tone);
        Line(path, line, width);
    }

    public void Shape(string shape, Tone tone, SKColor line, float width) => Shape(Shapes.Svg(shape), tone, line, width);

    /// <summary>A soft spot in the form of a path: shadows, glows, cheeks, sunlight.</summary>
    public void Soft(SKPath path, Tone tone, float blur)
    {
        // Several colours are laid on in the picture's own pixels.
        var scale = tone.Colors.Length > 1 ? MathF.Abs(Canvas.TotalMatrix.ScaleY) : 1;
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur * scale);
        _paint.MaskFilter = filter;
        Fill(path, tone);
        _paint.MaskFilter = null;
    }

    /// <summary>Everything until the end of the block stays inside the shape.</summary>
    public Block Inside(SKPath path)
    {
        path = Given(path);
        Canvas.Save();
        Canvas.ClipPath(path, SKClipOperation.Intersect, true);
        GC.KeepAlive(path);
        return new(Canvas);
    }

    public Block Inside(string shape) => Inside(Shapes.Svg(shape));

    /// <summary>Everything until the end of the block is moved, scaled and turned by degrees.</summary>
    public Block At(float x, float y, float scale = 1, float degrees = 0, float scaleX = 0)
    {
        Canvas.Save();
        Canvas.Translate(x, y);
        if (degrees != 0)
            Canvas.RotateDegrees(degrees);
        Canvas.Scale(scaleX != 0 ? scaleX : scale, scale);
        return new(Canvas);
    }

    /// <summary>Everything until the end of the block fades together.</summary>
    public Block Faded(float opacity)
    {
        using var paint = new SKPaint { Color = SKColors.White.Clear(opacity) };
        Canvas.SaveLayer(paint);
        return new(Canvas);
    }

    /// <summary>Everything until the end of the block appears in one colour, as if cut out of paper.</summary>
    public Block CutOut(SKColor color)
    {
        using var filter = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = filter };
        Canvas.SaveLayer(paint);
        return new(Canvas);
    }

    /// <summary>Everything until the end of the block takes on a share of a colour: the air before what is far, the shade over what is near.</summary>
    public Block Veiled(SKColor color, float share)
    {
        if (share == 0)
            Canvas.Save();
        else
            Canvas.SaveLayer();
        return new(Canvas, color.Clear(share));
    }

    /// <summary>Everything until the end of the block loses its colours: what can't be used now.</summary>
    public Block Greyed()
    {
        using var filter = SKColorFilter.CreateColorMatrix([
            0.36f, 0.45f, 0.12f, 0, 0, 0.33f, 0.47f, 0.13f, 0, 0, 0.36f, 0.45f, 0.24f, 0, 0, 0, 0, 0, 1, 0]);
        using var paint = new SKPaint { ColorFilter = filter };
        Canvas.SaveLayer(paint);
        return new(Canvas);
    }

    public void Dispose() => _paint.Dispose();

    /// <summary>Ends what was begun for a few strokes.</summary>
    public readonly struct Block(SKCanvas canvas, SKColor veil = default) : IDisposable
    {
        public void Dispose()
        {
            // A filter would do the same, more slowly.
            if (veil.Alpha > 0)
                canvas.DrawColor(veil, SKBlendMode.SrcATop);
            canvas.Restore();
        }
    }
}
