namespace Veylorn.Art;

/// <summary>The small figures that walk over maps, in four steps.</summary>
static class Walkers
{
    public static readonly SpriteRule[] Rules = [.. new[] { "Main_MapArea_Chara*##", "MapCharaWalk*##" }.Select(form => new SpriteRule(form, 64, 80, 0, (i, n) => Step(i, n.Number)))];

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
