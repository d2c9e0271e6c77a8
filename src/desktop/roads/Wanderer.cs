using System.Numerics;
using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>
/// A player without a plan: touches whatever a finger can reach, and prefers what is new. Every move is a step of a road and is
/// written down before it is made, so what it runs into can be played again.
/// </summary>
sealed class Wanderer(ScriptedGame game, WanderLog log, Random random, bool withFaults)
{
    /// <summary>Game seconds without any change on the screen, after which the game counts as hung.</summary>
    const float Silence = 60;

    static readonly string[] Words = ["艾倫", "abc123", "0", "9000004", " ", "[FF0000]{0}", "一二三四五六七八九十一二三四五六七八九十"];
    static readonly string[] Spans = ["20m", "3h", "9h", "1d", "8d"];

    /// <summary>What ends a player for good.</summary>
    static readonly string[] Avoided = ["DeleteAccount", "AccountDelete"];

    /// <summary>Wanders until the game's clock shows so many seconds.</summary>
    public void Wander(double until)
    {
        var (screen, changedAt) = ("", Time.RealNow);
        var again = new SecondOpening(game.Stage, Do);
        while (Time.RealNow < until)
        {
            var move = NextMove();
            again.Remember();
            Do(move);
            Do($"wait {random.GetItems(["0.2", "0.5", "0.5", "1", "2"], 1)[0]}");
            // With faults a window may fail to come through no fault of its own.
            if (!withFaults && move.StartsWith("tap", StringComparison.Ordinal))
                again.Repeat(move);
            // A game that gets no answers can give none.
            if (Look() is var now && (now != screen || move.StartsWith("slow", StringComparison.Ordinal)))
                (screen, changedAt) = (now, Time.RealNow);
            else if (Time.RealNow > changedAt + Silence)
                throw game.Stage.Fail($"Nothing has answered for {Silence} seconds");
        }
    }

    /// <summary>What changes when the game answers: words, windows and pictures. Colours and places also change by themselves.</summary>
    static string Look() => Stage.Picture() + string.Join(' ', World.FindAll<Sprite>().Select(static sprite => sprite.SpriteName));

    public void Do(string step)
    {
        log.Road.Add(step);
        game.Road.Play(step);
        log.Scenes.Add(Scenes.Current);
    }

    string NextMove()
    {
        var roll = random.Next(1000);
        if (InputField.Selected is not null)
            return roll < 600 ? "type " + random.GetItems(Words, 1)[0] : "key submit";
        if (PlayerSteps.IsFighting && roll < 150)
            return "fight";
        if (withFaults && roll is >= 150 and < 200)
            return "slow " + random.Next(1, 40);
        if (roll >= 995)
            return "pass " + random.GetItems(Spans, 1)[0];
        if (roll >= 930)
            return "back";
        var at = ChoosePoint();
        var place = FormattableString.Invariant($"@{at.X:0},{at.Y:0}");
        return roll >= 850 ? $"drag {place} by {random.Next(-300, 300)} {random.Next(-300, 300)}" : roll >= 810 ? "hold " + place : "tap " + place;
    }

    /// <summary>One of the things tried least; now and then any point, for what listens without a collider.</summary>
    Vector2 ChoosePoint()
    {
        var targets = Stage.Reachable().Select(target => (Name: NameOf(target.Object), target.At)).Where(target => !Avoided.Any(target.Name.Contains)).ToArray();
        if (targets.Length == 0 || random.Next(12) == 0)
            return new(random.Next(-470, 470), random.Next(-310, 310));
        random.Shuffle(targets);
        var chosen = random.Next(4) == 0 ? targets[0] : targets.MinBy(target => log.Tries.GetValueOrDefault(target.Name));
        log.Tries[chosen.Name] = log.Tries.GetValueOrDefault(chosen.Name) + 1;
        return chosen.At;
    }

    /// <summary>The cells of a list count as one thing; buttons of one name are told apart by their captions.</summary>
    static string NameOf(SceneObject target) => string.Concat($"{target}{target.Get<Button>()?.Object.GetBelow<Label>()?.Text}".Where(static c => !char.IsAsciiDigit(c)));
}
