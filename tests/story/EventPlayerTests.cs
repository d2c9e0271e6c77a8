/*
 * Plays short drama scripts through an EventPlayer on the test stage and checks which texts,
 * colours and choices come of them. Start loads a script, initializes the player and waits for
 * IsReady before StartEvent, and the tests then tap their way on through the Stage. The damaged
 * scripts go through PlayToEnd and Run instead, which drive the world frame by frame. Two more
 * tests need no player: they check DramaText and StageLight directly.
 */
using System.Text.Json;

namespace Veylorn.Tests;

public sealed class EventPlayerTests : RewardTest
{
    /// <summary>
    /// Values that may stand where a script expects a number, a mark or a motion. Damage puts them
    /// in whole, or behind a motion and a colon.
    /// </summary>
    static readonly string[] Rubbish =
        ["", "-1", "0", "99", "2147483647", "1e30", "NaN", ":", "::9:", "[", "[FF0000", "{a:", "{:}", "<br>", "L", "R", "start", "0:0:0", "-5:-5:-5"];

    /// <summary>
    /// Words for the first field of a script line. Damage pairs them with rubbish in the third, so
    /// that a command gets an argument it can't use.
    /// </summary>
    static readonly string[] Keywords =
    [
        "select", "selectA", "selectB", "selectLoop", "selectEnd", "auto", "empty", "if", "else", "endif", "bg", "fadeIn", "fadeOut", "MulCharaOut", "flash",
        "wait", "effectOnce", "effectLoopEnd", "item", "itemBg", "itemOut", "quake", "quakeStart", "pastScene", "curtain", "beam", "bgdeco_fadeshow", "null",
    ];

    static readonly string[] Motions = ["in", "out", "dmg", "dead_zako", "near", "slide_to_c", "out_to_l", "in_from_r", "hover", "chara_color:zz", "hide"];

    /// <summary>
    /// The first row takes choice 0 with an empty party: "left" is said, "right" is passed over,
    /// and the condition on 10 falls to its else, "alone". The second takes choice 1 with 10 in the
    /// party and gets "right" and "together". "after" stands behind both choices, so both rows must
    /// reach it.
    /// </summary>
    [Theory]
    [InlineData("Select_0", new int[0], "left|after|alone")]
    [InlineData("Select_1", new[] { 10 }, "right|after|together")]
    public void Choices_and_the_party_decide_what_is_said(string choice, int[] party, string said)
    {
        var player = Start(party, "select,0,a<br>b,C,0", "selectA,0,,C,0", "null,0,left,C,0", "selectB,0,,C,0", "null,0,right,C,0", "selectEnd,0,,C,0",
            "null,0,after,C,0", "if,0,10,C,0", "null,0,together,C,0", "else,0,,C,0", "null,0,alone,C,0", "endif,0,,C,0");
        var seen = new List<string>();
        // Each look notes the visible texts before it taps, or a tap could take a line away
        // unseen. The choice is tried first, and DramaNext is tapped only when there is no choice
        // to tap.
        Stage.WaitUntil(() =>
        {
            seen.AddRange(((string[])["left", "right", "after", "together", "alone"]).Where(Stage.Sees));
            _ = Stage.TryTap(choice) || Stage.TryTap("DramaNext");
            return player.IsDone;
        }, 60);
        // A line stays in view for several looks and is noted each time, so repeats are dropped.
        // What is left stands in the order of first appearance.
        Assert.Equal(said, string.Join('|', seen.Distinct()));
    }

    [Fact]
    public void A_story_calls_the_player_by_name()
    {
        DataManager.user.player!.heroName = "Namu";
        Start([], $"null,0,Well {DramaText.HeroMark}!,C,0");
        Stage.WaitUntil(() => Stage.Sees("Well Namu!"));
    }

    [Fact]
    public void A_fixed_colour_leaves_with_its_character()
    {
        // A is coloured while it stands on the left, then B speaks from the same side and takes
        // its place. The colour 255:0:0:255 reads as (1, 0, 0), and B must come in white.
        var player = Start([], "A,1,in,L,0", "A,1,chara_color:[255:0:0:255],L,0", "A,1,first,L,0", "B,2,second,L,0", "null,0,third,C,0");
        var left = player.Object.GetAllBelow<EventCharaItem>()[0];
        Stage.WaitUntil(() => Stage.Sees("first"));
        Assert.Equal(new(1, 0, 0), left.GetCurCharaColor());

        Stage.WaitUntil(() =>
        {
            _ = Stage.TryTap("DramaNext");
            return Stage.Sees("second");
        });
        // While the tween runs, the colour may be anywhere between the two, so it is read only
        // afterwards.
        Stage.WaitUntil(() => !left.IsTweening);
        Assert.Equal(Color.White, left.GetCurCharaColor());
    }

    [Fact]
    public void A_colour_waits_for_the_character_it_is_meant_for()
    {
        // The colour is given to B while A still stands on the left. A must stay white, and B must
        // bring the red along when it comes in with "second".
        var player = Start([], "A,1,in,L,0", "B,2,chara_color:[255:0:0:255],L,0", "A,1,first,L,0", "B,2,second,L,0");
        var left = player.Object.GetAllBelow<EventCharaItem>()[0];
        Stage.WaitUntil(() => Stage.Sees("first"));
        Assert.Equal(Color.White, left.GetCurCharaColor());

        Stage.WaitUntil(() =>
        {
            _ = Stage.TryTap("DramaNext");
            return Stage.Sees("second");
        });
        Stage.WaitUntil(() => !left.IsTweening);
        Assert.Equal(new(1, 0, 0), left.GetCurCharaColor());
    }

    /// <summary>
    /// At 0.04 seconds a step one more letter appears, and a whole mark counts as one:
    /// "[FF0000]a[-]b" takes four steps, not thirteen. A bracket that is never closed is no mark,
    /// so "[a" is typed letter by letter.
    /// </summary>
    [Theory]
    [InlineData("ab", "a|ab")]
    [InlineData("[FF0000]a[-]b", "[FF0000]|[FF0000]a|[FF0000]a[-]|[FF0000]a[-]b")]
    [InlineData("[a", "[|[a")]
    public void A_line_is_typed_without_ever_showing_half_a_mark(string line, string steps)
    {
        var (text, shown) = (new DramaText(line), new List<string>());
        while (!text.IsComplete)
        {
            text.Step(0.04f, pauses: false);
            shown.Add(text.Shown);
        }
        Assert.Equal(steps, string.Join('|', shown));
    }

    [Fact]
    public void Figures_take_on_the_light_of_the_night_behind_them()
    {
        // The picture is 20 by 10, so 200 pixels of four bytes fill it. The light must keep their
        // order, red below green below blue, yet stay above 0.5 so that the figures don't go dark.
        var light = StageLight.Of(new("night", 20, 10) { Pixels = [.. Enumerable.Repeat<byte[]>([20, 30, 90, 255], 200).SelectMany(pixel => pixel)] });

        Assert.True(light.R < light.G && light.G < light.B && light.B < 1 && light.R > 0.5f, $"{light}");
        Assert.Equal(Color.White, StageLight.Of(null));
    }

    [Fact]
    public void No_damaged_script_throws_or_keeps_the_player_from_its_end()
    {
        // The fixed seed and the sorted file list give each round the same script and the same
        // damage on every run, so a failure can be repeated.
        var random = new Random(25);
        var files = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "world", "play", "drama")).Order().ToArray();
        Assert.NotEmpty(files);
        for (var round = 0; round < 100; round++)
        {
            var drama = JsonSerializer.Deserialize<daDrama>(File.ReadAllText(files[round % files.Length]), new JsonSerializerOptions { IncludeFields = true })!;
            // At most 24 lines are kept, and about one in three is damaged. A drama without an
            // opening lends its ending.
            var lines = (drama.opening ?? drama.ending ?? []).Take(24).Select(line => random.Next(3) == 0 ? Damage(line, random) : line).ToArray();
            var player = Make<EventPlayer>("Event/Null_Event");
            player.LoadDramaData(new daDrama { chapter = 1, charaList = drama.charaList, opening = lines });
            // A script that is refused here isn't played, but it still must not have logged an
            // exception.
            if (player.Initialize("1"))
                PlayToEnd(player, random, lines);
            player.Object.Destroy();
            Assert.DoesNotContain(Stage.Errors, error => error.Contains("Exception"));
            // Other complaints are let pass, and the list is emptied so that the next round is
            // judged by its own errors.
            Stage.Errors.Clear();
        }
    }

    /// <summary>
    /// Spoils one line in one way. The line needs at least five fields, since the fourth and fifth
    /// are written by index.
    /// </summary>
    static string Damage(string line, Random random)
    {
        var fields = line.Split(',');
        // Of twelve equal chances, one cuts the line short, perhaps to nothing, and one each goes
        // to the side, the last field and the second field. Two give a motion with a bad argument,
        // two plain rubbish, and the last four a keyword with rubbish.
        switch (random.Next(12))
        {
            case 0: return line[..random.Next(line.Length)];
            case 1: fields[3] = "X"; break;
            case 2: fields[4] = $"{random.Next(-1, 12)}"; break;
            case 3: fields[1] = $"{random.Next(-1, 3)}"; break;
            case < 6: fields[2] = random.GetItems(Motions, 1)[0] + ":" + random.GetItems(Rubbish, 1)[0]; break;
            case < 8: fields[2] = random.GetItems(Rubbish, 1)[0]; break;
            default: (fields[0], fields[2]) = (random.GetItems(Keywords, 1)[0], random.GetItems(Rubbish, 1)[0]); break;
        }
        return string.Join(',', fields);
    }

    static void Run(Func<bool> isDone, Action tap, string[] lines)
    {
        // Complaints about the script are expected, and the stage would stop at the first.
        for (var frame = 0; !isDone(); frame++)
        {
            // 30000 frames of 0.1 seconds are 3000 seconds of play. The lines are printed because
            // the damaged script exists nowhere else.
            Assert.True(frame < 30000, "It hangs:\n" + string.Join('\n', lines));
            tap();
            World.RunFrame(0.1f);
        }
    }

    static void PlayToEnd(EventPlayer player, Random random, string[] lines)
    {
        Run(() => player.IsReady, () => Thread.Yield(), lines);
        player.StartEvent();
        var choices = 0;
        Run(() => player.IsDone, () =>
        {
            // One of the two choices is looked up at random, so that both branches get read. If
            // that one isn't there, the player is asked to go on, which may also happen while the
            // other is on show.
            if (player.Object.Find($"Select_{random.Next(2)}") is not { IsLive: true } choice)
                player.Next();
            // A script may ask the same question for ever; then the reader must be able to skip it.
            else if (++choices > 500)
                player.Skip();
            else
                choice.Get<Button>()!.Click();
        }, lines);
    }

    /// <summary>
    /// Starts a player on the given lines with two characters, A and B, to speak them. It returns
    /// after StartEvent, so the caller can look for the first line at once.
    /// </summary>
    EventPlayer Start(int[] party, params string[] lines)
    {
        var player = Make<EventPlayer>("Event/Null_Event");
        player.LoadDramaData(new daDrama { chapter = 1, charaList = ["A,1,0", "B,2,0"], opening = lines });
        Assert.True(player.Initialize("1", partyCharaList: party));
        Stage.WaitUntil(() => player.IsReady);
        player.StartEvent();
        return player;
    }
}
