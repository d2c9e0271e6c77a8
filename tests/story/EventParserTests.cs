/*
 * Checks how drama scripts are read, both from text and from daDrama records, and that the stories
 * and lessons at hand are sound. Most tests put lines behind the common Head, parse them and look
 * at the events of section "1". Complaints of the parser are collected in Stage.Errors, which a
 * test with bad input clears after checking it.
 */
using System.Text.Json.Nodes;
using Veylorn.Server;
using static Veylorn.EventParser;

namespace Veylorn.Tests;

public sealed class EventParserTests : WindowTest
{
    /// <summary>
    /// Two people are declared, and A has a second picture: 11 refers to its base 10 by "x_10". The
    /// last line opens section "1", so whatever is appended belongs to it.
    /// </summary>
    const string Head = "<DramaID=7>\r\n<CharacterData>\r\nA,10,0\r\nA smiles,11,x_10\r\nB,20,0\r\n<QuestData=1>\r\n";

    [Theory]
    [InlineData("A,10,one<br>two,L,0", 10, "one\ntwo", CharaPosType.Left, Window_CommandType.None, "")]
    [InlineData("B,20,hey,R,1,VOICE_1", 20, "hey", CharaPosType.Right, Window_CommandType.Roud, "VOICE_1")]
    [InlineData("null,99,told,C,7", 99, "told", CharaPosType.Center, Window_CommandType.DontClearDialog, "")]
    [InlineData("bg,0,9021,,0", 0, "9021", CharaPosType.Max, Window_CommandType.None, "")]
    public void A_line_is_read(string line, int id, string text, CharaPosType place, Window_CommandType window, string voice) =>
        Assert.Equal([new(id, line.Split(',')[0], text, place, window, voice)], new EventParser(Head + line).GetQuestData("1")._eventList);

    [Theory]
    [InlineData("A,10,too short,L")]
    [InlineData("A,10,a, comma,L,0,V")]
    [InlineData("A,ten,text,L,0")]
    [InlineData("A,10,text,L,loud")]
    [InlineData("Stranger,30,text,L,0")]
    public void A_bad_line_is_reported_and_the_rest_is_read(string line)
    {
        // Each bad line costs only itself: "next" is still read, while nothing after <END> is. A
        // comma within the text is bad too, because it makes seven fields.
        var script = new EventParser($"{Head}{line}\nA,10,next,L,0\n<END>\nA,10,never,L,0");
        Assert.Equal(["next"], script.GetQuestData("1")._eventList.Select(item => item._dialog));
        Assert.NotEmpty(Stage.Errors);
        Stage.Errors.Clear();
    }

    [Theory]
    [InlineData(10, 11, true)]
    [InlineData(11, 20, false)]
    [InlineData(20, 20, false)]
    public void Two_pictures_of_one_person_are_known_by_their_base(int a, int b, bool same) => Assert.Equal(same, new EventParser(Head).IsSameCharacter(a, b));

    [Fact]
    public void A_record_becomes_sections_named_after_its_chapter()
    {
        string[] lines = ["A,10,text,L,0,VOICE_1"];
        var script = new EventParser(new daDrama { chapter = 2, charaList = ["A,10,0"], opening = lines, ending = lines, battle = [lines, null, lines] });
        // The opening bears the bare chapter, the ending adds "E" and battles add "B" with a
        // number. The null battle is skipped without using up a number, so the third one is "2B1".
        Assert.Equal(["2", "2E", "2B0", "2B1"], Enumerable.Range(0, script.GetQuestNum()).Select(script.GetQuestName));
        // The same line keeps its voice in the opening and loses it in the ending.
        Assert.Equal(("VOICE_1", ""), (script.GetQuestData("2")._eventList[0]._voice, script.GetQuestData("2E")._eventList[0]._voice));
        // A section that doesn't exist brings one with the tag Empty, not null.
        Assert.Equal(Empty, script.GetQuestData("3")._tag);
    }

    [Fact]
    public void A_record_with_a_bad_number_is_refused()
    {
        // A bad number refuses the whole record, whereas in a text script only the line is lost.
        Assert.Null(TryRead(() => new(new daDrama { charaList = ["A,10,0"], opening = ["A,ten,text,L,0"] })));
        Assert.Single(Stage.Errors);
        Stage.Errors.Clear();
    }

    /// <summary>So each can be seen somewhere, and a broken one is met by the roads.</summary>
    [Fact]
    public void The_sample_stories_and_the_lessons_use_every_command()
    {
        var world = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "world", "play", "drama"))
            .SelectMany(file => GameWorld.Lines(JsonNode.Parse(File.ReadAllText(file))!.AsObject()));
        var lessons = ((string[])["main0-Av01", "main0-Av02", "main0-Cv01", "main0-Dv01"]).SelectMany(name => Resources.LoadText("Data/Drama/" + name)!.Split('\n'));
        // Only lines of five or six fields count, the lengths that the parser takes for an event.
        var lines = world.Concat(lessons).Select(line => line.Split(',')).Where(fields => fields.Length is 5 or 6).ToArray();

        // Except leaves the commands that no line uses, so a newly added one fails here until a
        // story or lesson shows it.
        Assert.Empty(Enum.GetValues<Normal_CommandType>().Except(lines.Select(fields => IsNormalCommand(fields[0]))));
        Assert.Empty(Enum.GetValues<Chara_CommandType>().Except(lines.Select(fields => IsCharaCommand(fields[2]))));
        Assert.Empty(Enum.GetValues<Tutorial_CommandType>().Except(lines.Select(fields => IsTutorialCommand(fields[0]))));
        // An empty section is one that isn't played.
        Assert.Equal([SP_CommandType.Empty], Enum.GetValues<SP_CommandType>().Except(lines.Select(fields => IsSpCommand(fields[0]))));
    }

    [Theory]
    [InlineData("main0-Av01", 1)]
    [InlineData("main0-Av02", 1)]
    [InlineData("main0-Cv01", 8)]
    [InlineData("main0-Dv01", 11)]
    [InlineData("Tutorial-Battle01", 1)]
    [InlineData("Tutorial-Battle02", 1)]
    [InlineData("Tutorial-Battle03", 1)]
    public void The_lessons_are_read_without_a_complaint(string name, int sections)
    {
        // The number of sections is a lower bound, so a lesson may grow without a change here.
        Assert.True(new EventParser(Resources.LoadText("Data/Drama/" + name)).GetQuestNum() >= sections);
        Assert.Empty(Stage.Errors);
    }
}
