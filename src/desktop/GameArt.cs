using System.Collections.Concurrent;
using System.Numerics;
using Veylorn.Art;
using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>Gives the engine the game's drawn art and its sounds.</summary>
static class GameArt
{
    static readonly SpritePages Pages = new();
    /// <summary>Pictures that somebody still holds: several templates show the same one.</summary>
    static readonly ConcurrentDictionary<string, WeakReference<Texture>> Shown = new();

    /// <param name="folder">Where finished pictures and sounds are kept for the next start; null keeps none.</param>
    /// <param name="isSilent">Every sound that there is stands as a silence: to make them takes long, and a script hears nothing.</param>
    public static ArtBook Install(string? folder, Func<int, CharacterTraits?>? people = null, bool isSilent = false)
    {
        var book = new ArtBook(folder, people);
        Artwork.Atlases = atlas => new(atlas, name => Pack(book.FindSprite(name), name));
        Artwork.Pictures = path =>
        {
            if (Shown.TryGetValue(path, out var shown) && shown.TryGetTarget(out var picture))
                return picture;
            var slash = path.LastIndexOf('/');
            picture = Texture.FromFile(path[(slash + 1)..], book.Picture(path[..Math.Max(0, slash)], path[(slash + 1)..]).File);
            if (picture is not null)
                Shown[path] = new(picture);
            return picture;
        };
        Artwork.Models = path => ModelMaker.Make(book, path);
        var sounds = new SoundBook(folder, book.Recipe);
        Artwork.Sounds = path => !isSilent ? Listen(sounds, path, Path.GetFileName(path)) : SoundBook.Has(path) ? AudioClip.Silence(Path.GetFileName(path)) : null;
        if (folder is not null && !isSilent)
            Task.Run(sounds.Prepare);
        return book;
    }

    /// <summary>Music is read while it plays; effects and voices are short enough to stay in memory.</summary>
    static AudioClip? Listen(SoundBook sounds, string path, string name) =>
        path.StartsWith("BGM/", StringComparison.Ordinal) && sounds.FileOf(path) is { } file ? AudioClip.Open(name, file)
        : sounds.Find(path) is { } bytes ? AudioClip.Read(name, bytes) : null;

    static SpriteImage? Pack(Drawing? sprite, string name)
    {
        // Templates are checked, but nobody checks the names that code puts together.
        if (sprite is null)
            Console.Error.WriteLine($"Nothing draws the sprite \"{name}\"");
        return sprite is null || Texture.FromFile(name, sprite.File) is not { } picture ? null
            : Pages.Add(picture, sprite.Width, sprite.Height, new Vector4(sprite.Border.Left, sprite.Border.Bottom, sprite.Border.Right, sprite.Border.Top));
    }
}
