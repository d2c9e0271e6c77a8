using System.Collections.Concurrent;
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Every picture of the game by its name, the same one each time. Any thread may ask.</summary>
/// <param name="folder">Where finished pictures are kept for the next start; null keeps none.</param>
/// <param name="people">What is known of a character's id; unknown ones get a likeness of their own all the same.</param>
public sealed class ArtBook(string? folder = null, Func<int, CharacterTraits?>? people = null)
{
    /// <summary>Pixels for one unit of the screen: sprites stay sharp up to a height of 1280.</summary>
    const int Sharpness = 2;

    static readonly SpriteRule[] Sprites =
        [.. ArtRoom.All.SelectMany(room => room.Sprites), .. InterfaceSprites.Rules, .. IconSprites.Rules, .. BattleSprites.Rules, .. CelebrationSprites.Rules, .. CasinoSprites.Rules, .. Walkers.Rules, .. ScreenSprites.Rules];

    /// <summary>A name that one room spells out is not lost to another room's form.</summary>
    internal static readonly PictureRule[] Pictures =
    [
        .. ArtRoom.All.SelectMany(room => room.Pictures).OrderBy(rule => rule.Pattern.HasMarks),
        .. Title.Rules, .. Covers.Rules, .. Portraits.Rules, .. QuestIcons.Rules, .. Guides.Rules, .. Posters.Rules, .. PlacePictures.Rules,
    ];

    static readonly ConcurrentDictionary<string, byte> Guessed = new();

    readonly PictureStore _store = new(folder);
    readonly ConcurrentDictionary<int, CharacterRecipe> _recipes = new();

    /// <summary>A sprite, whichever atlas is asked for it; null for a name that nobody draws.</summary>
    public Drawing? FindSprite(string name)
    {
        foreach (var rule in Sprites)
            if (rule.Pattern.Match(name) is { } parts)
                return new(name, rule.Width, rule.Height, rule.Sides,
                    _store.Get("sprites", name, "", () => Draw(name, rule.Width, rule.Height, Sharpness, ink => rule.Paint(ink, parts))));
        return null;
    }

    /// <summary>A picture by the bundle folder or resource folder and its name. There is always one.</summary>
    public Drawing Picture(string folder, string name)
    {
        foreach (var rule in Pictures)
            if (rule.Pattern.Match(name) is { } parts)
                return Picture(folder, rule, parts);
        if (FindSprite(name) is { } sprite)
            return sprite with { Width = sprite.Width * Sharpness, Height = sprite.Height * Sharpness };
        Guessed.TryAdd(name, 0);
        return Picture(folder, PlacePictures.ForFolder(folder), new(name, [], ""));
    }

    Drawing Picture(string folder, PictureRule rule, NameParts name) => new(name.Name, rule.Width, rule.Height, default,
        _store.Get(folder, name.Name, Version(name), () => rule.MayLive ? DrawLiving(rule, name) : Draw(name.Name, rule.Width, rule.Height, 1, ink => rule.Paint(ink, name, this), rule.IsOpaque)));

    /// <summary>Whoever stands alone in it is drawn twice: the second time only the eyes, shut.</summary>
    byte[] DrawLiving(PictureRule rule, NameParts name)
    {
        var (vitality, seed) = (new Vitality(), Chance.Seed(name.Name));
        var picture = Draw(new(0, 0, rule.Width, rule.Height), vitality);
        if (!vitality.IsAlone)
            return picture;
        var place = vitality.Lids(rule.Width, rule.Height);
        return vitality.Into(picture, place, place.IsEmpty ? [] : Draw(place, new() { IsBlinking = true }));

        byte[] Draw(SKRectI part, Vitality vitality)
        {
            using var bitmap = Blank(part.Width, part.Height);
            using (var canvas = new SKCanvas(bitmap))
            {
                canvas.Clear();
                canvas.Translate(-part.Left, -part.Top);
                using var ink = new Ink(canvas, rule.Width, rule.Height, seed) { Vitality = vitality };
                rule.Paint(ink, name, this);
            }
            return Encode(bitmap, isOpaque: false);
        }
    }

    /// <summary>Who stands in front in a picture, and where. On one that has a ground of its own only the faces count: cards and banners have room for words below them.</summary>
    public IReadOnlyList<BodyPart> PeopleOn(string name)
    {
        foreach (var rule in Pictures)
            if (rule.Pattern.Match(name) is { } parts)
            {
                var vitality = new Vitality();
                using var nowhere = new SKNoDrawCanvas(rule.Width, rule.Height);
                using var ink = new Ink(nowhere, rule.Width, rule.Height, Chance.Seed(name)) { Vitality = vitality };
                rule.Paint(ink, parts, this);
                return rule.IsOpaque ? vitality.Parts.FindAll(static part => part.IsFace) : vitality.Parts;
            }
        return [];
    }

    /// <summary>A character's pictures are drawn anew when the tables say something else of them.</summary>
    string Version(NameParts name) =>
        name.Name.StartsWith("cha_", StringComparison.OrdinalIgnoreCase) ? $"-{Chance.Seed(people?.Invoke(name.Number % Portraits.VariantIds)?.ToString() ?? ""):x}" : "";

    /// <summary>Whether a picture of that name was asked for and had no painter, so that its folder had to tell what it might be.</summary>
    public static bool IsGuessed(string name) => Guessed.ContainsKey(name);

    /// <summary>How a character looks, in every picture and as a model.</summary>
    public CharacterRecipe Recipe(int id) => _recipes.GetOrAdd(id, id => CharacterRecipe.Of(id, people?.Invoke(id)));

    /// <summary>Names that a sheet of samples can show, out of those that match; "*" stands for anything.</summary>
    public static IEnumerable<string> SpriteNames(string form)
    {
        var wanted = new NamePattern(form);
        return Sprites.SelectMany(rule => rule.Pattern.Samples()).Distinct().Where(name => wanted.Match(name) is not null);
    }

    static byte[] Draw(string name, int width, int height, int sharpness, Action<Ink> paint, bool isOpaque = false)
    {
        using var bitmap = Blank(width * sharpness, height * sharpness);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Scale(sharpness);
            using var ink = new Ink(canvas, width, height, Chance.Seed(name));
            paint(ink);
        }
        return Encode(bitmap, isOpaque);
    }

    static SKBitmap Blank(int width, int height) => new(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));

    static byte[] Encode(SKBitmap bitmap, bool isOpaque)
    {
        using var pixels = bitmap.PeekPixels();
        using var file = isOpaque ? pixels.Encode(new SKJpegEncoderOptions(93)) : pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.None, 2));
        return file!.ToArray();
    }
}
