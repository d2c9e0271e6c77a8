using System.Numerics;
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The models of characters and of what they hold.</summary>
public static class Models
{
    /// <summary>The drawn figure is 690 units high, a person 1.5.</summary>
    const float Unit = 1 / 460f, Sole = 561;

    static readonly SKRectI Window = new(-260, -270, 260, 620), WideWindow = new(-400, -270, 400, 620);

    static readonly (Bone Bone, Bone Parent)[] Tree =
    [
        (Bone.mesh, Bone.body), (Bone.root, Bone.body), (Bone.pelvis, Bone.root), (Bone.spine, Bone.pelvis), (Bone.head, Bone.spine), (Bone.hair, Bone.head), (Bone.cape, Bone.spine),
        (Bone.r_arm, Bone.spine), (Bone.r_forearm, Bone.r_arm), (Bone.r_hand, Bone.r_forearm), (Bone.r_weapon_pos, Bone.r_hand),
        (Bone.l_arm, Bone.spine), (Bone.l_forearm, Bone.l_arm), (Bone.l_hand, Bone.l_forearm), (Bone.l_weapon_pos, Bone.l_hand),
        (Bone.r_leg, Bone.pelvis), (Bone.r_shin, Bone.r_leg), (Bone.r_foot, Bone.r_shin), (Bone.l_leg, Bone.pelvis), (Bone.l_shin, Bone.l_leg), (Bone.l_foot, Bone.l_shin),
    ];

    /// <summary>A character, ready for every clip of the bone type "human".</summary>
    /// <param name="isThinned">False keeps every corner, to see whether one is missed.</param>
    public static Model Body(CharacterRecipe who, bool isThinned = true)
    {
        // The pictures show half of the people the other way round.
        var right = Portraits.IsLeftHanded(who) ? -1 : 1;
        var isPerson = who.Creature == Creature.None && who.Thing is null;
        var sewing = new Sewing(isPerson ? Window : WideWindow, drawn => ToBody(drawn, right)) { IsThinned = isThinned };
        return Assemble(sewing, isPerson ? Person.Sew(sewing, who, right) : SewCreature(sewing, who, right), right);
    }

    /// <summary>The body of whoever has been turned to bone.</summary>
    public static Model Bones()
    {
        var sewing = new Sewing(Window, static drawn => ToBody(drawn, 1));
        return Assemble(sewing, Skeleton.Sew(sewing), 1);
    }

    static Vector3 ToBody(Vector3 drawn, int right) => new Vector3(right * drawn.X, Sole - drawn.Y, drawn.Z) * Unit;

    static Model Assemble(Sewing sewing, Dictionary<Bone, Vector3> joints, int right)
    {
        var nodes = new ModelNode[Tree.Length + 1];
        nodes[0] = new("body", -1, default);
        foreach (var (bone, parent) in Tree)
            nodes[(int)bone] = new(bone.ToString(), (int)parent, At(bone) - At(parent));
        return sewing.Finish(nodes, (int)Bone.mesh);

        Vector3 At(Bone bone) => joints.TryGetValue(bone, out var joint) ? ToBody(joint, right) : default;
    }

    /// <summary>A weapon whose grip is the origin. It points along z, and its edge along x.</summary>
    public static Model Weapon(string name)
    {
        // Twice as large as people: a bow's string is thin.
        var sewing = new Sewing(new(-260, -560, 260, 320), static at => new Vector3(at.X, at.Z, -at.Y) * Unit / 2);
        sewing.Add(new(
            ink =>
            {
                using (ink.At(0, 0, 2))
                    WeaponLooks.Draw(ink, name);
            },
            static (_, height) => (MathF.Min(height * 0.45f, 16), -MathF.Min(height * 0.45f, 16)), static _ => default) { Grain = 7, Slack = 5 });
        return sewing.Finish([new(name, -1, default)], surface: 0);
    }

    /// <summary>Creatures are one piece, and move with the bones that people have at such a height.</summary>
    static Dictionary<Bone, Vector3> SewCreature(Sewing sewing, CharacterRecipe who, int right)
    {
        const float Scale = 1.1f, Ground = 330;
        sewing.Add(new(
            ink =>
            {
                using (ink.At(0, Sole - Ground * Scale, Scale))
                    if (who.Thing is { } thing)
                        Motifs.Draw(ink, thing, Palette.Gold);
                    else
                        new Beast(ink, who).Draw(Mood.Own);
            },
            static (_, height) => (height, -height),
            static at => at.Y > 400 ? (Bone.spine, Bone.pelvis, Math.Clamp((Sole - at.Y) / 160, 0, 1)) : (Bone.head, Bone.spine, Math.Clamp((400 - at.Y) / 160, 0, 1)))
        {
            // They come fifteen at a time, and small: without a graphics card every corner counts.
            Seam = 10, Grain = who.IsBoss ? 10 : 17, Slack = who.IsBoss ? 2.5f : 4.5f,
        });
        return Person.Joints(60, right);
    }
}
