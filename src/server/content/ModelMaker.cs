/*
 * Turns a path such as "Weapon/wep_sword_01" into a model file. The folder picks the builder among
 * the art's models, the name tells it what to build, and the result is repacked into the engine's
 * types. Nothing is kept between calls.
 */
using System.Globalization;
using Veylorn.Art;
using Veylorn.Engine;

namespace Veylorn.Server;

/// <summary>The art's models in the form that the game reads.</summary>
public static class ModelMaker
{
    /// <param name="path">As in "Character/char07015_body" and "Weapon/wep_sword_01"; null for another folder.</param>
    public static ModelFile? Make(ArtBook art, string path)
    {
        // Without a slash this is -1: the name is then the whole path and the folder is empty,
        // which ends in null.
        var slash = path.IndexOf('/');
        var name = path[(slash + 1)..];
        var model = path[..Math.Max(0, slash)] switch
        {
            "Character" when name == "Model/char_skeleton_body" => Models.Bones(),
            "Character" => Models.Body(art.Recipe(NumberIn(name))),
            "Weapon" => Models.Weapon(name),
            _ => null,
        };
        return model is null ? null : new(
            Array.ConvertAll(model.Nodes, static node => new ModelFile.Node(node.Name, node.Parent, node.Place)), model.Surface,
            new() { Positions = model.Positions, Normals = model.Normals, Uvs = model.Uvs, Parts = [model.Triangles], Bones = Array.ConvertAll(model.Bones, static b => new BoneShare(b.A, b.B, b.First)) },
            "Character", model.Picture);
    }

    /// <summary>
    /// Joins all digits of the name, so "char07015_body" gives 7015; no digits, or too many for an
    /// int, give 0.
    /// </summary>
    static int NumberIn(string name) =>
        int.TryParse(string.Concat(name.Where(char.IsAsciiDigit)), NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? id : 0;
}
