/*
 * Checks the gauge of a unit: its HP bar, damage numbers, badges, counters and its reuse from the
 * pool. NewGauge supplies a gauge and starts a battle if there is none yet; the tests call its
 * setters, let Stage run and read either the scale of the bars or the labels through Texts. The
 * times given to the waits are part of what is tested, as the numbers and counters come and go by
 * themselves.
 */
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public class GaugeTests : HudTest
{
    /// <summary>
    /// Can be called repeatedly in one test, as a running battle is kept. The gauge begins at 80
    /// percent, which is where the bars stand before a loss.
    /// </summary>
    StatusGage NewGauge()
    {
        if (!InterfaceManager.Get())
            Start([Sword], Wave(Enemy(wait: 60)));
        var gauge = InterfaceManager.CreateStatusGage()!;
        gauge.Initialize(80, eCharaType.PLAYER, false, false, false, false, false, default, default, 1, false, false);
        return gauge;
    }

    /// <summary>
    /// Labels shrunk to no width are left out along with inactive ones, so the result is what can
    /// be read on the screen.
    /// </summary>
    static string[] Texts(StatusGage gauge) =>
        [.. gauge.Object.GetAllBelow<Label>(inactive: false).Where(static label => label.Object.Scale.X > 0).Select(static label => label.Text)];

    [Fact]
    public void A_loss_shows_at_once_and_its_trail_follows()
    {
        var gauge = NewGauge();
        var (bar, trail) = (gauge.Object.Find("_nullGageHP")!, gauge.Object.Find("_nullGageDamage")!);

        gauge.SetHPGage(30);
        Stage.Run(5);
        // After a loss from 80 to 30 the bar is at 0.3 at once, while the trail still stands at
        // 0.8 five frames later.
        Assert.Equal((0.3f, 0.8f), (bar.LocalScale.X, trail.LocalScale.X));
        Stage.WaitUntil(() => trail.LocalScale.X == 0.3f, 0.5f);
    }

    [Fact]
    public void Equal_blows_share_a_number_and_others_wait_their_turn()
    {
        var gauge = NewGauge();
        // The last 70 joins the first two although a 9 came between, giving "70" with "×3". The 9
        // gets its own number some frames later.
        foreach (var damage in new[] { 70, 70, 9, 70 })
            gauge.SetResultDamage(Party[0], damage, Color.White, 1, default, default, null, default);

        Stage.Run(2);
        Assert.Equal(["70", "×3"], Texts(gauge));
        Stage.Run(10);
        Assert.Equal(["70", "×3", "9"], Texts(gauge));
        Stage.WaitUntil(() => Texts(gauge).Length == 0, 1.1f);
    }

    [Fact]
    public void Numbers_of_quick_blows_stand_side_by_side()
    {
        var gauge = NewGauge();
        gauge.SetResultDamage(Party[0], 1444, Color.White, 1, default, default, null, default);
        gauge.SetResultDamage(Party[0], 13530, Color.White, 1, default, default, null, default);

        Stage.Run(14);
        var (first, second) = (Number("1444"), Number("13530"));
        // Both edges are converted to the gauge's own space, since each label has its own position
        // and scale. The right edge of the first may pass the left edge of the second by 0.1 at
        // most.
        Assert.True(Edge(first, first.Max.X) <= Edge(second, second.Min.X) + 0.1f);

        Label Number(string text) => gauge.Object.GetAllBelow<Label>(inactive: false).Find(label => label.Text == text)!;
        float Edge(Label label, float x) => gauge.Object.ToLocal(label.Object.FromLocal(new(x, 0, 0))).X;
    }

    [Theory]
    [InlineData(70, false)]
    [InlineData(150, true)]
    public void A_badge_stands_above_its_bar_unless_a_face_is_behind(int distance, bool isAbove)
    {
        // The distance is how much higher the second gauge stands. At 70 it is in the way, and the
        // badge stays at a height of 20 or less; at 150 there is room for it above.
        var (front, behind) = (NewGauge(), NewGauge());
        (front.Object.LocalY, behind.Object.LocalY) = (-3000, -3000 + distance);
        front.SetResultStatus(eStatusType.AttackUp);
        Stage.Run(2);
        Assert.Equal(isAbove, front.Object.GetBelow<StatusMessage>()!.Object.LocalY > 20);
    }

    [Fact]
    public void Counters_take_turns_with_the_mana_cycle()
    {
        var gauge = NewGauge();
        gauge.startManaCycle(5);
        gauge.startKillManaGet(3);
        gauge.startKillCostCut(7);

        // Each wait starts where the last one ended, so the goals must come up in this order. The
        // second "/5" shows that the round begins again.
        See("/5", "/3", "/7", "/5");
        gauge.startAutoSkill(9);
        See("/9", "/5");

        void See(params string[] goals)
        {
            foreach (var goal in goals)
                Stage.WaitUntil(() => Texts(gauge).SequenceEqual(["0", goal]), 3.5f, goal);
        }
    }

    [Fact]
    public void A_gauge_and_a_text_from_the_pool_are_as_new()
    {
        var gauge = NewGauge();
        // Leaves the gauge with a level-up text, a running counter and a hidden HP gauge, so that
        // anything not reset would show after its return.
        gauge.SetExperience(12.4f, 14.1f, "EXP+9", false);
        gauge.startManaCycle(5);
        gauge.Object.Find("_nullHpGauge")!.Active = false;
        Stage.WaitUntil(() => Texts(gauge).Count(static text => text == "LEVELUP!") == 2);
        Hub.ReturnStatusGage(gauge);

        Assert.Same(gauge, NewGauge());
        Assert.True(gauge.Object.Find("_nullGageHP")!.IsLive);
        foreach (var text in "abc")
            gauge.SetResultText($"{text}", Color.White);
        // Having no text at all also proves that the old counter is gone, not just that the three
        // new texts fade.
        Stage.Run(2).WaitUntil(() => Texts(gauge).Length == 0, 2);
    }
}
