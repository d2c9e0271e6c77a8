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
        // Every second step is the moment when both feet pass each other below the body, which then is a little higher.
        var (stride, rise) = (step % 4) switch { 1 => (1, 0f), 3 => (-1, 0f), _ => (0, 1.5f) };
        // The foot that stays behind leaves the ground, and the one that passes is lifted.
        var pose = Pose.Strolling with
        {
            LeftKnee = new(-14 + stride * 26, 410), LeftFoot = new(-18 + stride * 62, 530 - (stride < 0 ? 24 : 0)),
            RightKnee = new(26 - stride * 26, 410 - (stride == 0 ? 14 : 0)), RightFoot = new(18 - stride * 62, 530 - (stride > 0 ? 24 : stride == 0 ? 34 : 0)),
            LeftElbow = new(-84 - stride * 22, 208), LeftHand = new(-80 - stride * 54, 272), RightHand = new(112 + stride * 18, 258),
        };
        Portraits.Figure(ink, who ?? Title.Heroes[2], 32, 17 - rise, 0.104f, pose, isFacing: true);
    }
}
