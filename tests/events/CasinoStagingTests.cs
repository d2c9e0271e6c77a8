/*
 * Runs the wheel and the race with results fixed beforehand and checks that the show arrives at
 * them. The wheel is advanced by hand at several speeds and frame lengths, while the race runs on
 * an opened Stage that lets time pass until a runner is in.
 */
using System.Numerics;
using Veylorn.Engine;

namespace Veylorn.Tests;

/// <summary>Whatever the client draws for the show, it ends as the server has decided.</summary>
public sealed class CasinoStagingTests
{
    [Theory]
    [InlineData(720, 1 / 30f, false)]
    [InlineData(540, 1 / 30f, false)]
    [InlineData(360, 1 / 30f, false)]
    [InlineData(120, 1 / 30f, false)]
    [InlineData(540, 0.2f, false)]
    [InlineData(540, 0.2f, true)]
    public void The_wheel_rests_on_the_drawn_sector(int speed, float frame, bool skips)
    {
        using var stage = Stage.Open();
        for (var hit = 0; hit < 8; hit++)
        {
            var spin = new RouletteSpin([4, 3, 7, 5, 1, 5, 3, 4], hit) { IsSkipped = skips };
            spin.Start(speed);
            // The limit turns a wheel that never stops into a failed assertion instead of an
            // endless test.
            for (var frames = 0; frames < 30 * 40 && !spin.IsStopped; frames++)
                spin.Advance(frame);

            Assert.Equal((true, hit), (spin.IsStopped, spin.Sector));
        }
    }

    [Fact]
    public void Runners_arrive_in_the_servers_order()
    {
        using var stage = Stage.Open();
        for (var race = 0; race < 60; race++)
        {
            // Holds lanes by place: with 3 in front, lane 3 must win. Racers stand by lane, so
            // lane 3 is racers[2].
            int[] order = [1, 2, 3, 4, 5];
            Rng.Shuffle(order);
            var racers = Array.ConvertAll([1, 2, 3, 4, 5], lane => new RaceCharacter(new() { lane_num = lane, name = $"{race}-{lane}", condition = (MonstersCondition)(lane - 1) }));
            CasinoRaceManager.createRaceDev(racers, new() { r1 = order[0], r2 = order[1], r3 = order[2], r4 = order[3], r5 = order[4] });
            foreach (var racer in racers)
            {
                new SceneObject("Runner").Add<RaceCharaBehavior>().Initialize(racer, Vector3.Zero);
                racer._chara.setRaceMode(CasinoRaceManager.eRaceMode.kRacing);
            }

            foreach (var (place, lane) in order.Index())
            {
                stage.WaitUntil(() => racers[lane - 1]._chara.isGoal, seconds: 15);
                // The exact count also catches a runner who comes in too early, or two who arrive
                // together.
                Assert.Equal(place + 1, racers.Count(racer => racer._chara.isGoal));
            }
            // Takes this race's characters away before the next one is set up on the same stage.
            Array.ForEach(racers, racer => racer._chara.Object.Destroy());
        }
    }
}
