using System.Globalization;

namespace Veylorn.Engine;

/// <summary>
/// A script for a <see cref="Stage"/> as a text, one step a line: "tap 同意". Empty lines and those that begin with # say
/// nothing. The steps here are what any finger can do; the game adds those that need to know it.
/// </summary>
public sealed class Road
{
    /// <summary>Game seconds that a step waits for what it needs.</summary>
    public const float Patience = 30;

    readonly Stage _stage;

    public Road(Stage stage)
    {
        (_stage, stage.Patience) = (stage, Patience);
        Steps = new()
        {
            ["scene"] = name => stage.WaitUntil(() => Scenes.IsLoaded(name), what: $"the scene {name}"),
            ["see"] = what => stage.WaitUntil(() => stage.Sees(what), what: $"a sight of \"{what}\""),
            ["gone"] = what => stage.WaitUntil(() => !stage.Sees(what), what: $"\"{what}\" to go"),
            ["expect"] = Expect,
            ["order"] = rows => stage.WaitUntil(() => StageSearch.AreInOrder(rows.Split(" | ")), what: $"\"{rows}\" in this order"),
            ["tap"] = Tap,
            ["double"] = what => stage.DoubleClick(what),
            ["hold"] = what => stage.Hold(what, 1),
            ["drag"] = Drag,
            ["turn"] = way => stage.Turn(Number(Split(way).Word), Number(Split(way).Text)),
            ["wheel"] = notches => stage.Wheel(Number(notches)),
            ["type"] = text => stage.Type(text),
            ["key"] = key => stage.Press(Enum.Parse<EditKey>(key, ignoreCase: true)),
            ["back"] = _ => stage.Back(),
            ["wait"] = seconds => stage.Run((int)(Number(seconds) * Time.FramesPerSecond)),
        };
    }

    /// <summary>By their first word; each gets the rest of its line.</summary>
    public Dictionary<string, Action<string>> Steps { get; }

    public static (string Word, string Text) Split(string line) => line.Trim().Split(' ', 2) is [var word, var rest] ? (word, rest.Trim()) : (line.Trim(), "");

    public static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new StageException($"\"{text}\" is no number");

    public void Play(string line)
    {
        var (word, rest) = Split(line);
        if (word is "" or ['#', ..])
            return;
        var step = Steps.GetValueOrDefault(word) ?? throw new StageException($"A road has no step \"{word}\"; there are {string.Join(", ", Steps.Keys)}");
        step(rest);
    }

    void Expect(string rest)
    {
        if (rest.Split(" = ", 2) is not [var name, var text])
            throw new StageException("Write: expect NAME = TEXT");
        _stage.WaitUntil(() => StageSearch.FindAll(name).Exists(at => StageSearch.Shows(at, text)), what: $"\"{name}\" to say \"{text}\"");
    }

    /// <summary>"tap A until B" goes on tapping as one does through a story, until B is seen or is the scene.</summary>
    void Tap(string rest)
    {
        const float LongestStory = 600;
        if (rest.Split(" until ", 2) is not [var what, var goal])
        {
            _stage.Tap(rest);
            return;
        }
        _stage.WaitUntil(() =>
        {
            if (Scenes.Current == goal || _stage.Sees(goal))
                return true;
            if (Time.Frame % 8 == 0)
                _stage.TryTap(what);
            return false;
        }, LongestStory, $"\"{goal}\" while tapping \"{what}\"");
    }

    /// <summary>"drag A by 0 200 until B" goes on scrolling until a finger can reach B, however long the list has grown.</summary>
    void Drag(string rest)
    {
        const int SlowFrames = 20, FramesToRest = 20;
        var parts = rest.Split(" until ", 2);
        if (parts[0].Split(" by ", 2) is not [var what, var way] || way.Split(' ') is not [var x, var y])
            throw new StageException("Write: drag NAME by X Y");
        if (parts is not [_, var goal])
        {
            _stage.Drag(what, Number(x), Number(y));
            return;
        }
        _stage.WaitUntil(() =>
        {
            if (Stage.Reaches(goal))
                return true;
            _stage.Drag(what, Number(x), Number(y), SlowFrames).Run(FramesToRest);
            return false;
        }, 2 * Patience, $"\"{goal}\" while dragging \"{what}\"");
    }
}
