/*
 * Checks the small movements of a standing figure: breath, blinking, hair, and the still pose for
 * a photograph. One figure of 620 by 620 units stands in a panel of its own, and the tests read
 * its movement from the corners and textures of the panel's batches after each frame.
 */
using Veylorn.Art;

namespace Veylorn.Tests;

public sealed class LivingPictureTests : IDisposable
{
    readonly Stage _stage = Stage.Open();
    readonly Panel _panel;
    readonly Picture _figure;

    public LivingPictureTests()
    {
        _panel = new SceneObject("panel", _stage.Root).Add<Panel>();
        _figure = new SceneObject("figure", _panel.Object).Add<Picture>();
        (_figure.Texture, _figure.Width, _figure.Height) = (Open("cha_2d_whole_07015"), 620, 620);
    }

    public void Dispose()
    {
        // The switch is static, so left on it would freeze the figures of later tests.
        Living.StandsStill = false;
        _stage.Dispose();
    }

    static Texture Open(string name) => Texture.FromFile(name, new ArtBook().Picture("", name).File)!;

    /// <summary>
    /// Whether a picture lives is settled when it is opened: Living is null for the icon, the card
    /// and the face that shows two.
    /// </summary>
    [Theory]
    [InlineData("cha_2d_wholeLong_07015", true)]
    [InlineData("cha_2d_face_07015", true)]
    [InlineData("cha_2d_whole_90001", true)]
    [InlineData("cha_2d_face_01206", false)] // Two friends would be bent as one.
    [InlineData("cha_2d_icon_07015", false)]
    [InlineData("cha_2d_card_07015", false)]
    public void Who_stands_alone_on_a_clear_ground_is_alive(string name, bool lives) => Assert.Equal(lives, Open(name).Living is not null);

    [Fact]
    public void A_figure_breathes_and_blinks_now_and_then_without_allocating()
    {
        const int Seconds = 20;
        var (blinks, wereShut, heights) = (0, false, new HashSet<float>());
        for (var i = 0; i < Seconds * Time.FramesPerSecond; i++)
        {
            _stage.Run();
            // Shut eyes are drawn as a second batch with the texture of the lids. A blink is
            // counted only when they shut, so one that lasts several frames counts once.
            var areShut = _panel.Batches.Length > 1 && _panel.Batches[1].Texture == _figure.Texture!.Living!.Lids;
            (blinks, wereShut) = (blinks + (areShut && !wereShut ? 1 : 0), areShut);
            // The highest texture corner falls below 1 as the figure rises. Times the height this
            // gives units: 0.003 of 620 is about 1.9, within the 1 to 3 allowed.
            var top = _panel.Batches[0].Vertices.AsSpan(0, _panel.Batches[0].Count).ToArray().Max(corner => corner.Uv.Y);
            heights.Add(1 - top);
        }

        Assert.InRange(blinks, 3, 8);
        Assert.InRange(heights.Max() * _figure.Height, 1, 3);
        Assert.Equal(0, Allocations.OfFrames(200));
    }

    [Fact]
    public void Hair_gives_way_in_a_hop_and_comes_to_rest()
    {
        float Sides() => _panel.Batches[0].Vertices[0].Uv.Y;
        _stage.Run(30);
        var rest = Sides();
        // The hop shifts the hair by more than 0.005 within three frames. After sixty more it must
        // be back at exactly the old value, with no tremble left.
        _figure.Object.LocalY += 20;
        _stage.Run(3);
        Assert.True(Sides() > rest + 0.005f);
        _stage.Run(60);
        Assert.Equal(rest, Sides());
    }

    [Fact]
    public void For_a_photograph_everybody_holds_still()
    {
        // The figure is given 50 frames to get moving first, so that the stillness comes from the
        // switch. It is then one plain picture of four corners, reaching to the top of its
        // texture.
        _stage.Run(50);
        Living.StandsStill = true;
        _stage.Run();
        Assert.Equal((1, 4), (_panel.Batches.Length, _panel.Batches[0].Count));
        Assert.Equal(1, _panel.Batches[0].Vertices[2].Uv.Y);
    }
}
