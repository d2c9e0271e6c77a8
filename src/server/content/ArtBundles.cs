/*
 * Names in its constructor the bundles that the world's tables, the features and some fixed lists
 * call for, and makes the bytes of one only when Make is asked for its path. Make finds out what
 * to build from the path alone: scrambled cards first, then the world's templates, then by folder.
 * A new kind of path in the list therefore needs a branch in Make that understands it, unless it
 * is a plain picture. Pictures come from one ArtBook and voices from one SoundBook, which work in
 * the same folder.
 */
using System.Security.Cryptography;
using Veylorn.Art;
using Veylorn.Engine;

namespace Veylorn.Server;

/// <summary>The pictures of everything in the world, drawn by name, the words of those who greet, and the world's texts.</summary>
public sealed class ArtBundles : IBundleSource
{
    /// <summary>
    /// Scrambled paths stand outside Root, and Make relies on that to tell them apart. Version
    /// makes Sample anew whenever it is read, so Sample must stay a path that Make can serve.
    /// </summary>
    const string Root = "Bdl21_And/", Scrambled = "Resource/Card/", Sample = Root + "Weapon/wep_sword_01.bdl";
    const string Materials = "Card_Material", MaterialEnd = "_mat";

    /// <summary>
    /// Each row gives one bundle per character: for cid 12 the first becomes
    /// "Bdl21_And/Card_Icon/cha_2d_icon_00012.bdl". The folder is also what Make hands to the art
    /// book.
    /// </summary>
    static readonly (string Folder, string Name)[] CharacterPictures =
    [
        ("Card_Icon", "cha_2d_icon"),
        ("Card_OrgSize", "cha_2d_card"),
        ("Card_LongVer3", "cha_2d_tanz"),
        ("Trimmed_Whole", "cha_2d_whole"),
        ("Trimmed_WholeLong", "cha_2d_wholeLong"),
        ("Trimmed_BustUp", "cha_2d_face"),
        ("Expansion", "cha_2d_Body"),
        ("Expansion", "cha_2d_CutIn"),
    ];

    readonly GameWorld _world;
    readonly ArtBook _art;
    readonly SoundBook _sounds;

    public ArtBundles(GameWorld world, string folder)
    {
        _world = world;
        _art = new(Path.Combine(folder, "art"), world.TraitsOf);
        // The sounds take their recipe from the art book, so that has to exist first.
        _sounds = new(Path.Combine(folder, "art"), _art.Recipe);
        // Only names are gathered here. A variant is written straight before the five digits of
        // the cid, so variant 6 of character 12 is "cha_2d_whole_600012".
        string[] files =
        [
            .. new[] { "Tips/tips", "Tips/story", "BGM/BGMTable" }.Select(Bundle),
            .. from cid in world.Characters.Keys
               from picture in CharacterPictures
               select Bundle($"{picture.Folder}/{picture.Name}_{cid:D5}"),
            .. world.Characters.Values.Where(IsPremium).Select(row => Bundle($"{Materials}/cha_2d_card_{row.cid:D5}{MaterialEnd}")),
            .. Likeness.SecondForms.Keys.Select(id => Bundle($"Trimmed_BustUp/cha_2d_face_{id:D5}")),
            .. world.Characters.Values.Where(static row => row is { is_enemy: false, rarity: > 0 }).Select(row => Bundle($"Voice/VOICE_{row.cid:D5}_1")),
            .. world.MaterialCards.Keys.SelectMany(id => new[] { Bundle($"Card_Icon/cha_2d_icon_{id:D5}"), Bundle($"Card_OrgSize/cha_2d_card_{id:D5}") }),
            .. world.MaterialCards.Keys.Select(id => Bundle($"Card_LongVer3/cha_2d_tanz_{id:D5}")),
            .. world.Characters.Keys.Select(cid => $"{Scrambled}cha_2d_card_{cid:D5}.scr"),
            // Glad, with a free hand for the weapon that they present, and attacking.
            .. from row in world.Characters.Values
               where !row.is_enemy
               from variant in new[] { 6, 10, 11 }
               select Bundle($"Trimmed_Whole/cha_2d_whole_{variant}{row.cid:D5}"),
            .. world.StoryMoods.Select(id => Bundle($"Trimmed_Whole/cha_2d_whole_{id}")),
            .. world.StoryGrounds.Select(id => Bundle($"Event_BG/EventBG_{id}")),
            // Items of lower numbers have sprites.
            .. world.Items.Where(id => id is > 2000 and < 4000).SelectMany(id => new[] { Bundle($"Item/Main_Icon01_{id}_01"), Bundle($"Item/Main_Icon01_{id}_02") }),
            .. world.Plates.Keys.Select(id => Bundle($"Honor/HonorPlate_{id:D4}")),
            .. world.Characters.Keys.Select(cid => Bundle($"Character/char{cid:D5}_body")),
            .. world.Weapons.Values.Select(row => Bundle($"Weapon/{row.model}")).Distinct(),
            .. Shelf.Pictures.Select(picture => Bundle($"{picture.Folder}/{picture.Name}")),
            .. Feature.All.SelectMany(feature => feature.Bundles(world)).Concat(world.Templates.Keys).Select(Bundle),
        ];
        // The sources may name the same path twice, for instance a template that is also among the
        // fixed names, and the list should hold it once.
        Files = [.. files.Distinct()];

        static string Bundle(string path) => $"{Root}{path}.bdl";
    }

    /// <summary>The art library's own id changes with its painters; whatever packs their work leaves its mark on a sample.</summary>
    public string Version => $"{_world.Version}-{typeof(ArtBook).Module.ModuleVersionId.ToString("N")[..8]}-{Convert.ToHexStringLower(SHA256.HashData(Make(Sample)))[..8]}";

    public IReadOnlyCollection<string> Files { get; }

    /// <summary>
    /// Expects a path in the form that the constructor builds. Text, models, sounds and pictures
    /// are wrapped in a BundleFile whose type tells what the payload is; a scrambled card goes out
    /// without that wrapping.
    /// </summary>
    public byte[] Make(string path)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        // This has to come before the template lookup, which cuts off Root's length and would make
        // a meaningless key of a path that doesn't begin with Root.
        if (path.StartsWith(Scrambled, StringComparison.Ordinal))
            return ScrambledPicture.Scramble(_art.Picture("Card_OrgSize", name).File);
        // Undoes what Bundle did: "Bdl21_And/Tips/tips.bdl" is looked up as "Tips/tips". A
        // template wins over the folder's own branch below.
        if (_world.Templates.GetValueOrDefault(Path.ChangeExtension(path, null)[Root.Length..]) is { } template)
            return (BundleFile.OfText(name, template) with { Type = BundleAsset.Template }).ToBytes();
        // The part after the first slash is the folder. A material's name loses its "_mat", so
        // "cha_2d_card_00012_mat" asks for the picture "cha_2d_card_00012"; folders without a
        // branch of their own are taken as the art book's.
        return path.Split('/')[1] switch
        {
            "Character" or "Weapon" => new BundleFile(name, BundleAsset.Model, ModelMaker.Make(_art, $"{path.Split('/')[1]}/{name}")!.ToBytes()).ToBytes(),
            "Tips" or "BGM" => BundleFile.OfText(name, _world.Text(name)).ToBytes(),
            "Voice" => new BundleFile(name, BundleAsset.Sound, _sounds.Find(name)!).ToBytes(),
            Materials => (BundleFile.OfText(name, Foil(name[..^MaterialEnd.Length])) with { Type = BundleAsset.Material }).ToBytes(),
            var folder => new BundleFile(name, BundleAsset.Texture, _art.Picture(folder, name).File).ToBytes(),
        };
    }

    /// <summary>The rarest cards are printed on foil.</summary>
    static bool IsPremium(CharacterRow row) => row is { is_enemy: false, rarity: >= 5 };

    /// <summary>
    /// Carries the whole card picture inside the material's text. Base64 has no characters that
    /// would need escaping between the tags.
    /// </summary>
    string Foil(string card) => $"<material shader=\"CardFoil\">{Convert.ToBase64String(_art.Picture("Card_OrgSize", card).File)}</material>";
}
