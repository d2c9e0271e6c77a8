/*
 * Draws its pictures from the character's number instead of reading them. The constructor derives
 * the paths from the world, and Make works back from a path to its content, so both must agree on
 * folders and names. Nothing made is kept, so each call draws anew.
 */
using System.Globalization;
using SkiaSharp;
using Veylorn.Engine;

namespace Veylorn.Server;

/// <summary>The texts of the world, and for each character plain pictures in a colour of its own.</summary>
public sealed class PlainBundles : IBundleSource
{
    const string Root = "Bdl21_And/", Scrambled = "Resource/Card/";

    static readonly (string Folder, string Name, int Width, int Height)[] Pictures =
    [
        ("Card_Icon", "cha_2d_icon", 128, 128),
        ("Card_OrgSize", "cha_2d_card", 320, 480),
        ("Trimmed_Whole", "cha_2d_whole", 512, 512),
        ("Trimmed_WholeLong", "cha_2d_wholeLong", 512, 768),
    ];

    readonly GameWorld _world;

    public PlainBundles(GameWorld world)
    {
        _world = world;
        // The texts come first because ContentHost makes bundles in this order. D5 pads the
        // number: 204 ends in "_00204".
        Files =
        [
            Root + "Tips/tips.bdl",
            Root + "Tips/story.bdl",
            Root + "BGM/BGMTable.bdl",
            .. from cid in world.Characters.Keys
               from picture in Pictures
               select $"{Root}{picture.Folder}/{picture.Name}_{cid:D5}.bdl",
            .. world.Characters.Keys.Select(cid => $"{Scrambled}cha_2d_card_{cid:D5}.scr"),
        ];
    }

    /// <summary>
    /// ContentHost keeps its hashes under this name, so a change to the drawing needs another
    /// version too.
    /// </summary>
    public string Version => $"plain-{_world.Version}";

    public IReadOnlyCollection<string> Files { get; }

    public byte[] Make(string path)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        // Goes before the lookup by folder, which would find "Card" here and take the picture for
        // a text.
        if (path.StartsWith(Scrambled, StringComparison.Ordinal))
            return ScrambledPicture.Scramble(Draw(name, 640, 960));
        var folder = path.Split('/')[1];
        // Without a match the tuple is all defaults, so a null Name means a text.
        return Pictures.FirstOrDefault(picture => picture.Folder == folder) is { Name: not null } kind
            ? new BundleFile(name, BundleAsset.Texture, Draw(name, kind.Width, kind.Height)).ToBytes()
            : BundleFile.OfText(name, _world.Text(name)).ToBytes();
    }

    static byte[] Draw(string name, int width, int height)
    {
        var cid = int.Parse(name[(name.LastIndexOf('_') + 1)..], CultureInfo.InvariantCulture);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        // For 204 the hue is 9588 % 360 = 228; ids that differ by 360 share one.
        surface.Canvas.Clear(SKColor.FromHsl(cid * 47 % 360, 45, 70));
        using var paint = new SKPaint { Color = SKColor.FromHsl(cid * 47 % 360, 50, 40), IsAntialias = true };
        surface.Canvas.DrawCircle(width / 2f, height * 0.35f, width * 0.2f, paint);
        // Reaches below the lower edge (0.85 + 0.3 of the height) and is cut off there.
        surface.Canvas.DrawOval(width / 2f, height * 0.85f, width * 0.35f, height * 0.3f, paint);
        using var picture = surface.Snapshot();
        return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
