/*
 * Draws one unchanging panel of 2000 pictures and 300 labels again and again and prints what a
 * frame costs. Main runs the game loop, which calls LoadContent once to build the panel, then Draw
 * for each frame. Draw fills _frames and ends the loop, and only then does Main print, leaving out
 * the first 120 frames.
 */
using System.Buffers.Binary;
using FontStashSharp;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Myra;
using Myra.Graphics2D.TextureAtlases;
using Myra.Graphics2D.UI;

namespace Veylorn.Bench;

/// <summary>The screen of InterfaceBench in Myra on MonoGame, with the same places and sizes in pixels.</summary>
sealed class PeerScreen : Game
{
    const int Width = 1280, Height = 720, WarmFrames = 120, Frames = 100;
    const float Scale = Height / 640f;
    const string FontFile = "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc";

    /// <summary>There a font's size is its line's height, here its letters'.</summary>
    const float LineHeight = 1.448f;

    readonly List<Cost> _frames = [];
    Desktop _desktop;
    Cost _last;

    PeerScreen()
    {
        // Neither the screen's refresh, a fixed step nor a sleep without focus may hold a frame
        // back, or the wait would count as cost.
        _ = new GraphicsDeviceManager(this) { PreferredBackBufferWidth = Width, PreferredBackBufferHeight = Height, SynchronizeWithVerticalRetrace = false };
        (IsFixedTimeStep, InactiveSleepTime) = (false, TimeSpan.Zero);
    }

    static void Main()
    {
        using var screen = new PeerScreen();
        screen.Run();
        Cost.Print("Peer.Unchanged", screen._frames[WarmFrames..]);
    }

    protected override void LoadContent()
    {
        MyraEnvironment.Game = this;
        var pixels = new byte[64 * 64 * 4];
        Random.Shared.NextBytes(pixels);
        var picture = new Texture2D(GraphicsDevice, 64, 64);
        picture.SetData(pixels);
        var fonts = new FontSystem();
        fonts.AddFont(FirstFace(File.ReadAllBytes(FontFile)));

        var panel = new Panel();
        // Its widgets are whole pixels large, and ours 22.5.
        for (var i = 0; i < 2000; i++)
            Place(new Image { Renderable = new TextureRegion(picture, new(0, 0, 32, 32)), Width = 22 + i % 2, Height = 22 + i / 50 % 2 }, i, 50, 10);
        for (var i = 0; i < 300; i++)
            Place(new Label { Text = $"等級 {i} 攻擊力", Font = fonts.GetFont(16 * Scale * LineHeight) }, i, 10, 55);
        _desktop = new() { Root = panel };

        void Place(Widget widget, int i, int across, int halfWidth)
        {
            // Places count from the screen's middle: picture 0 lies at 640 - 500 * 1.125, cut to
            // 77, and each row lies above the one before.
            widget.Left = (int)(Width / 2 + (i % across * (1000f / across) - 490 - halfWidth) * Scale);
            widget.Top = (int)(Height / 2 - (i / across * 15 - 290) * Scale);
            panel.Widgets.Add(widget);
        }
    }

    /// <summary>It reads no collection of faces, so one face's list of tables is put in front of the file.</summary>
    static byte[] FirstFace(byte[] faces)
    {
        var face = BinaryPrimitives.ReadInt32BigEndian(faces.AsSpan(12));
        var head = faces[face..(face + 12 + 16 * BinaryPrimitives.ReadUInt16BigEndian(faces.AsSpan(face + 4)))];
        // Offsets count from the file's start, so they grow by what is put in front: with 16
        // tables, 12 + 16 * 16 = 268 bytes.
        for (var place = 20; place < head.Length; place += 16)
            BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(place), BinaryPrimitives.ReadInt32BigEndian(head.AsSpan(place)) + head.Length);
        return [.. head, .. faces];
    }

    protected override void Draw(GameTime time)
    {
        GraphicsDevice.Clear(Color.Black);
        _desktop.Render();
        var now = Cost.SoFar;
        // This spans from the end of one Render to the end of the next, so presenting the former
        // frame counts too. The first entry also holds the start-up, and falls among the warm
        // frames.
        _frames.Add(now - _last);
        _last = now;
        if (_frames.Count == WarmFrames + Frames)
            Exit();
    }
}
