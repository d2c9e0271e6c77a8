/*
 * Compares the engine's drawing of an interface with direct Raylib calls for the same rectangles.
 * Open builds the scene and steps it once, then CopyQuads turns the panel's batches into the list
 * that RaylibCalls replays. The other benchmarks use the live scene: Unchanged steps it as it is,
 * EverythingMoves shifts the nodes first, and OurShare shifts them but never steps the window.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Raylib_cs;
using Texture = Veylorn.Engine.Texture;

namespace Veylorn.Bench;

/// <summary>
/// A frame of 2,000 sprites and 300 labels, against Raylib's own calls for the same quads. Needs a screen, or
/// <c>xvfb-run -a -s "-screen 0 1920x1080x24"</c> in front.
/// </summary>
[MemoryDiagnoser, SimpleJob(launchCount: 1, warmupCount: 3, iterationCount: 10)]
public class InterfaceBench
{
    readonly List<(Texture2D Texture, Rectangle From, Rectangle To, Raylib_cs.Color Tint)> _quads = [];
    readonly List<SceneObject> _nodes = [];
    WindowHost _host;
    SceneObject _root;
    int _shift;

    [GlobalSetup]
    public void Open()
    {
        _host = new("bench");
        // With vertical sync on, a frame would wait for the screen, and that wait would be
        // measured.
        Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        var camera = new SceneObject("camera") { LocalPosition = new(0, 0, -10) }.Add<Camera>();
        camera.Orthographic = true;
        _root = new SceneObject("root");
        _root.Add<UiRoot>();

        var pixels = new byte[64 * 64 * 4];
        Random.Shared.NextBytes(pixels);
        var picture = new Texture("noise", 64, 64) { Pixels = pixels };
        // Whatever name is asked for, the atlas answers with a sprite from the one noise picture.
        var atlas = new SpriteAtlas("bench", name => new(name, picture, 32, 32, new(0, 0, 0.5f, 0.5f), default));
        for (var i = 0; i < 2000; i++)
            Place<Sprite>(i, 50, sprite => { (sprite.Atlas, sprite.SpriteName) = (atlas, "one"); sprite.SetSize(20, 20); });
        for (var i = 0; i < 300; i++)
            Place<Label>(i, 10, label => { (label.Text, label.FontSize, label.Depth) = ($"等級 {i} 攻擊力", 16, 1); });
        _host.Step();
        CopyQuads();
    }

    void Place<T>(int i, int across, Action<T> set) where T : Widget, new()
    {
        // Fills a grid row by row; i / across is a whole-number division. With 50 across the
        // columns are 20 apart, so sprite 51 lands in column 1, row 1, at (-470, -285).
        var node = new SceneObject("node", _root) { LocalPosition = new(i % across * (1000f / across) - 490, i / across * 15 - 300, 0) };
        set(node.Add<T>());
        _nodes.Add(node);
    }

    void CopyQuads()
    {
        var known = new Dictionary<Texture, Texture2D>();
        var scale = Screen.Height / 640f;
        foreach (var batch in _root.Get<Panel>()!.Batches)
            for (var i = 0; i < batch.Count; i += 4)
            {
                // One Raylib texture stands for each engine texture. It is plain white, but has
                // the same size, because the source rectangles are computed from that size.
                if (!known.TryGetValue(batch.Texture!, out var texture))
                {
                    texture = Raylib.LoadTextureFromImage(Raylib.GenImageColor(batch.Texture!.Width, batch.Texture.Height, Raylib_cs.Color.White));
                    Raylib.GenTextureMipmaps(ref texture);
                    Raylib.SetTextureFilter(texture, TextureFilter.Trilinear);
                    known[batch.Texture!] = texture;
                }
                // Four vertices make a quad, and the first and third are its opposite corners,
                // enough for an upright rectangle.
                var (low, high) = (batch.Vertices[i], batch.Vertices[i + 2]);
                var size = new Vector2(texture.Width, texture.Height);
                var (from, to) = (low.Uv * size, high.Uv * size);
                // The interface has its origin in the middle and y pointing up, Raylib at the top
                // left with y down, so the high corner gives the top edge. On a 1136 × 640 screen,
                // corners (0, 0) and (20, 20) become a rectangle at (568, 300) with sides of 20.
                var at = new Vector2(low.Position.X, -high.Position.Y) * scale + Screen.Size / 2;
                var side = (high.Position - low.Position) * scale;
                _quads.Add((texture, new(from, to - from), new(at, side), Raylib_cs.Color.White));
            }
    }

    [Benchmark(Baseline = true)]
    public void RaylibCalls()
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        foreach (var (texture, from, to, tint) in _quads)
            Raylib.DrawTexturePro(texture, from, to, default, 0, tint);
        Raylib.EndDrawing();
    }

    [Benchmark]
    public void Unchanged() => _host.Step();

    [Benchmark]
    public void EverythingMoves()
    {
        Move();
        _host.Step();
    }

    /// <summary>All that the engine does before the card takes over: the frame, and the quads made anew.</summary>
    [Benchmark]
    public void OurShare()
    {
        Move();
        World.RunFrame();
        _ = _root.Get<Panel>()!.Batches;
    }

    void Move()
    {
        // Alternates between 1 and 0, which makes the step +1, then -1. The nodes change in each
        // call but never drift off the screen, however many calls are made.
        _shift = 1 - _shift;
        foreach (var node in _nodes)
            node.LocalPosition += new Vector3(_shift * 2 - 1, 0, 0);
    }

    [GlobalCleanup]
    public void Close() => _host.Dispose();
}
