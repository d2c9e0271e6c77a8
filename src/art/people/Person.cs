using SkiaSharp;

namespace Veylorn.Art;

/// <summary>
/// Draws one person from their recipe. The middle of the head is (0, 0), the chin at 92, the feet at about 590;
/// all pictures of a character are parts of this one figure.
/// </summary>
sealed partial class Person(Ink ink, CharacterRecipe who)
{
    readonly SKColor _skin = who.Face.Skin, _skinShade = who.Face.Skin.Mix(Palette.Hex(0xC4506A), 0.34f), _skinLine = who.Face.Skin.Mix(Palette.Hex(0x6B2440), 0.62f);
    readonly SKColor _hair = who.Hair.Color, _hairLine = who.Hair.Color.Shaded(0.6f);

    Spine _spine = Spine.Upright;
    HeadTurn _turn;

    bool IsWoman => who.Sex == Sex.Woman;

    /// <summary>Head and shoulders or the whole figure; what lies outside the picture costs little.</summary>
    public void Draw(Pose pose)
    {
        // Poses are measured on a usual body.
        if (who.Build == Build.Sturdy)
            pose = pose.Wider(15);
        if (who.Clothes.Collar == Collar.Cape)
            pose = pose.Below(214);
        _spine = new(pose.Shoulders, pose.Hips, pose.Sway, pose.Chest);
        _turn = new(pose.Look);
        using (ink.At(pose.Lean.X, pose.Lean.Y, 1, pose.Turn))
        {
            ink.Vitality?.Body(ink.Canvas, 146, 270);
            GroundShadow(who.Clothes.Bottom == Bottom.Gown ? pose with { LeftFoot = UnderHem(pose.LeftFoot), RightFoot = UnderHem(pose.RightFoot) } : pose);
            using (HeadPlace(pose))
            {
                Lining();
                BackHair();
            }
            ink.Bent(_spine.At, () => Behind(pose));
            if (pose.Carried == Carried.OnBack)
                OnBack();
            if (pose.IsSitting)
                Barrel();
            Body(pose);
            using (HeadPlace(pose))
            {
                ink.Vitality?.Face(ink.Canvas, 64, -16, 90);
                Head(pose.Mood);
            }
            InFront(pose);
        }
    }

    Ink.Block HeadPlace(Pose pose)
    {
        // The head turns around the neck.
        ink.Canvas.Save();
        ink.Canvas.RotateDegrees(pose.Head, 0, 96);
        return new(ink.Canvas);
    }

    void GroundShadow(Pose pose)
    {
        if (pose.IsSitting)
            pose = pose with { LeftFoot = new(-40, 538), RightFoot = new(40, 538) };
        var ground = MathF.Max(pose.LeftFoot.Y, pose.RightFoot.Y) + 24;
        ink.Soft(Shapes.Oval((pose.LeftFoot.X + pose.RightFoot.X) / 2 + 8, ground, 104, 15), Palette.Night.Clear(0.3f), 9);
        foreach (var foot in new[] { pose.LeftFoot, pose.RightFoot })
            ink.Soft(Shapes.Oval(foot.X, foot.Y + 26, 34, 7), Palette.Night.Clear(0.45f), 4);
    }
}
