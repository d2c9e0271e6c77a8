/*
 * Turns each word after --art into one or more drawings and writes them together into one picture
 * file. Save passes the words through Find, which decides by their form what they mean, and stops
 * before writing when nothing was named.
 */
using Veylorn.Art;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>Draws pictures side by side: sprites by their form ("Com_Button*"), "character:7015", or "folder/name".</summary>
static class ArtSheet
{
    static readonly string[] Portraits = ["icon", "face", "tanz", "card", "whole", "wholeLong", "CutIn", "attack01"];

    public static void Save(Arguments arguments)
    {
        var (names, file) = (arguments.After("--art"), arguments.Shot ?? Path.Combine(Path.GetTempPath(), "art.png"));
        var book = new ArtBook(people: new GameWorld(Path.Combine(AppContext.BaseDirectory, "world")).TraitsOf);
        var drawings = names.SelectMany(name => Find(book, name)).ToList();
        if (drawings.Count == 0)
            throw new ArgumentException("Name pictures, as in --art 'Com_Button*' character:7015");
        // Up to six drawings get cells of 500, more get 300: one character alone, with its eight
        // portraits, comes in the smaller ones.
        File.WriteAllBytes(file, Sheet.Draw(drawings, cell: drawings.Count > 6 ? 300 : 500));
        Console.WriteLine($"{file}: {drawings.Count} pictures");
    }

    static IEnumerable<Drawing> Find(ArtBook book, string name)
    {
        // "character:7015" gives cha_2d_icon_07015, cha_2d_face_07015 and so on.
        if (name.StartsWith("character:"))
            return Portraits.Select(kind => book.Picture("Card", $"cha_2d_{kind}_{int.Parse(name[10..]):D5}"));
        // The last slash parts folder and name: "a/b/c" is c in a/b.
        var slash = name.LastIndexOf('/');
        if (slash > 0)
            return [book.Picture(name[..slash], name[(slash + 1)..])];
        var sprites = ArtBook.SpriteNames(name).Select(sprite => book.FindSprite(sprite)!).ToList();
        return sprites.Count > 0 ? sprites : throw new ArgumentException($"No sprite is called \"{name}\"; src/art/README.md says where to add one");
    }
}
