namespace Veylorn.Art;

/// <summary>The small figures that walk over maps, in four steps.</summary>
static class Walkers
{
    /// <summary>Goes ahead of the party in the race along the signposts.</summary>
    static readonly CharacterRecipe Guide = CharacterRecipe.Of(1017, new("托比", Job.Archer, Arm.Bow, 6, 3));

    public static readonly SpriteRule[] Rules =
    [
        new("Main_MapArea_Chara*##", 64, 80, 0, (i, n) => Step(i, n.Number)),
        new("MapCharaWalk*##", 64, 80, 0, (i, n) => Step(i, n.Number, Guide)),
    ];

    public static void Step(Ink ink, int step, CharacterRecipe? who = null)
    {
        // Every second step is the moment when both feet stand below the body, which then is a little higher.
        var (stride, rise) = (step % 4) switch { 1 => (1, 0f), 3 => (-1, 0f), _ => (0, 1.5f) };
        ink.Soft(Shapes.Oval(32, 74, 17, 3.5f), Palette.Night.Clear(0.4f), 2);
        var pose = Pose.Stand with
        {
            LeftFoot = new(-32 - stride * 18, 535 - Math.Max(0, stride) * 22), RightFoot = new(32 - stride * 18, 535 + Math.Min(0, stride) * 22),
            LeftHand = new(-82 + stride * 26, 280), RightHand = new(112 + stride * 14, 262), Weapon = 20,
        };
        Portraits.Figure(ink, who ?? Title.Heroes[2], 32, 17 - rise, 0.104f, pose, isFacing: true);
    }
}
