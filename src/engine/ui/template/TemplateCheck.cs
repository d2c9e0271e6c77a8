namespace Veylorn.Engine;

/// <summary>Looks for what is wrong with a template: in its text first, then by letting it live for three frames.</summary>
public static class TemplateCheck
{
    /// <returns>One line for each fault; none for a sound template.</returns>
    public static IReadOnlyList<string> Run(string path)
    {
        if (Templates.Check(path) is { Count: > 0 } problems)
            return [.. problems.Select(static p => p.ToString())];
        var errors = new List<string>();
        void Note(string message, string detail) => errors.Add($"{path}: {(detail.Length > 0 ? detail : message)}");
        World.Reset();
        Log.Written += Note;
        // Whether a file that the template asks for arrives within its three frames must not be left to chance.
        var wereHeld = Workers.AreHeld;
        Workers.AreHeld = true;
        try
        {
            var isScene = path.StartsWith("scenes/", StringComparison.Ordinal);
            var made = isScene ? Enter(path[7..]) : Templates.Create(path, UiRoot.Create());
            foreach (var sprite in made?.GetAllBelow<Sprite>() ?? [])
                // The template may have been read before there was any art.
                if (sprite is { SpriteName: not ("" or Sprite.Plain), Atlas.Name: var atlas } && Artwork.Atlas(atlas)?.Has(sprite.SpriteName) == false)
                    errors.Add($"{path}: the atlas \"{atlas}\" has no sprite \"{sprite.SpriteName}\" for {sprite.Object}");
            // A scene can't start without the game around it, so it is only made.
            for (var i = 0; i < (isScene ? 0 : 3); i++)
                World.RunFrame();
            made?.DestroyNow();
            World.RunFrame();
        }
        finally
        {
            Log.Written -= Note;
            World.Reset();
            Workers.CatchUp();
            Workers.AreHeld = wereHeld;
        }
        return errors;
    }

    static SceneObject? Enter(string scene)
    {
        var made = Templates.Scene(scene);
        made?.SetParent(null);
        return made;
    }
}
