/*
 * Checks the geometry of attacks with fixed numbers: whether a dash meets a circle, and which
 * rectangles, circles, field cells and enemies a coded area yields.
 */
using System.Numerics;

namespace Veylorn.Tests;

public class AreaTests : UnitTest
{
    /// <summary>
    /// The target at 0.5, 0.49 lies 0.70 from both ends of a dash of 1 and is missed, though it is
    /// nearer than 0.6 to the line. Beside the middle of a dash of 3 the limit falls between 0.59
    /// and 0.61.
    /// </summary>
    [Theory]
    [InlineData(1, 0.5f, 0.49f, false)]
    [InlineData(1, 1.5f, 0, true)]
    [InlineData(3, 1.5f, 0.59f, true)]
    [InlineData(3, 1.5f, 0.61f, false)]
    [InlineData(3.3f, 1.1f, 0, true)]
    [InlineData(3, -0.7f, 0, false)]
    public void A_dash_hits_what_lies_near_its_way(float length, float x, float z, bool isHit) =>
        Assert.Equal(isHit, BtlHitUtil.IsHit_P2PCircle(Vector3.Zero, new(length, 0, 0), new(x, 0, z), 0.6f, out _));

    [Fact]
    public void Codes_and_masks_lie_before_the_attacker_and_on_the_field()
    {
        Meet();

        Assert.Equal(new HitRect(5, 2, 3, 1.5f), BtlHitUtil.ConvXXYYZZVtoRect(3015203, new(3, 0, 2), false));
        Assert.Equal(new HitRect(1.5f, 2, 3, 1.5f), BtlHitUtil.ConvXXYYZZVtoRect(3015203, new(3, 0, 2), true));
        // The tuple is filled from left to right, so the call sets radius before it is read.
        Assert.Equal((new Vector3(5, 0, 0), 1.5f), (BtlHitUtil.ConvXXYYtoCircle(1510, new(6, 0, 0), true, false, out var radius), radius));
        // 0x3FFFF has 18 bits set, as many as 3 rows of 6 cells.
        Assert.Equal(["###...", "###...", "......"], Rows(BtlTargetUtil.MakeFieldBitArea(0x3FFFF, 0, 0, edge: false)));
        Assert.Equal(["######", "######", "######"], Rows(BtlTargetUtil.MakeFieldBitArea(0x3FFFF, 0, 0, edge: true)));

        Foe.Position = Hero.Position - new Vector3(2.5f, 0, 0.4f);
        Assert.Equal((0, 1), (BtlTargetUtil.GetEnemies_Near(Hero, 0.7f, 0).Count, BtlTargetUtil.GetEnemies_Near(Hero, 0.7f, 3010).Count));

        static IEnumerable<string> Rows(bool[][] area) => area.Select(static row => string.Concat(row.Select(static cell => cell ? '#' : '.')));
    }
}
