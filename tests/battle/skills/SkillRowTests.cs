using Veylorn.Desktop;
using Veylorn.Engine;
using static Veylorn.SKILL_TYPE;

namespace Veylorn.Tests;

/// <summary>Rows come from the server, and a careless one must not bring a battle down.</summary>
public class SkillRowTests : SkillTest
{
    static readonly float[] Numbers = [0, 0, 0, -1, -0.5f, -300, 0.01f, 0.5f, 1, 1, 2, 3, 15, 31, 47, 64, 3030, 454500];

    [Theory, MemberData(nameof(Kinds))]
    public void A_row_of_any_numbers_does_no_harm(SKILL_TYPE kind)
    {
        var random = new Random((int)kind);
        var sample = Sample(kind);
        var numbers = random.GetItems(Numbers, 10);
        // Ids that name nothing are reported as errors, and so is an enemy that calls a buddy.
        if (kind is SUMMON or CALL_BUDDY or CHANGE_FORM or CHANGE_FORM2)
            numbers[1] = sample.Numbers[1];
        Practise(sample with { Numbers = numbers, User = random.Next(3) == 0 && kind != CALL_BUDDY ? 0 : sample.User, Flags = random.Next(256) });

        UseAndTap(3, static () => Assert.All(Battle.Object.GetAllBelow<Component>(), static one => Assert.True(float.IsFinite(one.Object.Position.Length()), one.Object.Name)));
    }

    [Theory]
    [InlineData(SHOOT_YOYO, 8, 0)]
    [InlineData(SHOOT_LASER, 0, 1)]
    [InlineData(DUAL_SPIRAL, 0, 1)]
    public void A_yoyo_without_speed_and_a_laser_of_one_point_leave_the_field(SKILL_TYPE kind, int index, float number)
    {
        float[] numbers = [.. Sample(kind).Numbers];
        numbers[index] = number;
        Practise(Sample(kind) with { Numbers = numbers });
        Use(seconds: 8);
        Assert.Empty(Battle.Object.GetAllBelow<Bullet>(inactive: false));
    }
}
