/*
 * Turns a script's text into rule objects in two passes of regular expressions: Rules cuts the
 * text into rules, then Calls walks the words of one rule. ReadRule tracks whether it stands among
 * conditions or actions, and Values sorts the bracketed values by how they look, not by where they
 * stand. A faulty word, number or node throws, so the caller gets either the whole script or
 * nothing.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Veylorn;

/// <summary>
/// Reads a script as templates write it: rules parted by semicolons, each "name: if Condition(…) … do Action(…) … rest(seconds)", where every
/// part may be missing. Values are whole numbers, numbers with a point, 'texts', @nodes of the piece, and for sounds loop, cheap and pitch=1.5.
/// </summary>
public static partial class GimmickScript
{
    /// <param name="root">Where the nodes are looked for.</param>
    /// <exception cref="FormatException">For a word that is no condition, action or node.</exception>
    public static GimmickInteriorItems[] Read(string script, SceneObject root) => [.. Rules().Matches(script).Select(rule => ReadRule(rule.Value, root))];

    /// <summary>
    /// For "ring: if IsExecTap do PlayBundleSE('bell' loop) rest(1.5)" the name is ring, with one
    /// condition, one action and 1.5 seconds of rest.
    /// </summary>
    static GimmickInteriorItems ReadRule(string text, SceneObject root)
    {
        // Starting with false makes words before the first "do" conditions, even without an "if".
        var (rule, isAction) = (new GimmickInteriorItems(), false);
        foreach (Match call in Calls().Matches(text))
        {
            var (word, values) = (call.Groups["word"].Value, new Values([.. call.Groups["value"].Captures.Select(static value => value.Value)], root));
            // The label is tested first, so that even "if:" or "do:" can name a rule.
            if (call.Groups["label"].Success)
                rule._name = word;
            else if (word is "if" or "do")
                isAction = word == "do";
            else if (word == "rest")
                rule._coolTime = values.Float ?? values.Int(0);
            else if (isAction)
                rule._actionList = [.. rule._actionList ?? [], ActionOf(word, values)];
            else
                rule._conditionList = [.. rule._conditionList, ConditionOf(word, values)];
        }
        return rule;
    }

    /// <summary>
    /// Without a number that has a point the float is 1, so a bare ProbabilityFixedValueF holds
    /// each time.
    /// </summary>
    static GimmickInteriorConditions ConditionOf(string word, Values values) => new()
    {
        _conditions = Kind<GimmickInteriorConditions.Conditions>(word), _fixedValueFloat = values.Float ?? 1,
        _fixedValueInt0 = values.Int(0), _fixedValueInt1 = values.Int(1), _fixedString = values.Text(0),
        _fixedObject = values.Node, _fixedAnimation = values.Node?.Get<ClipPlayer>(),
    };

    static GimmickInteriorAction ActionOf(string word, Values values) => new()
    {
        _action = Kind<GimmickInteriorAction.Actions>(word), _fixedValueFloat0 = values.Float ?? 0,
        _fixedValueInt0 = values.Int(0), _fixedValueInt1 = values.Int(1), _fixedStr0 = values.Text(0), _fixedStr1 = values.Text(1),
        _cheapAudio = values.All.Contains("cheap"), _audioLoop = values.All.Contains("loop"), _audioPitch = values.Pitch,
        _fixedObject = values.Node, _fixedObjectArray = values.Nodes,
        _fixedAnimation = values.Node?.Get<ClipPlayer>(), _fixedAudioSource = values.Node?.Get<AudioSource>(),
    };

    static T Kind<T>(string word) where T : struct => Enum.TryParse<T>(word, out var kind) ? kind : throw new FormatException($"\"{word}\" is none of the {typeof(T).Name}");

    /// <summary>
    /// A quoted text is taken whole, so a semicolon inside it doesn't end the rule.
    /// </summary>
    [GeneratedRegex(@"(?:'[^']*'|[^;\s])(?:'[^']*'|[^;])*")]
    private static partial Regex Rules();

    /// <summary>
    /// Values are parted by white space alone; a comma would stay part of its value.
    /// </summary>
    [GeneratedRegex(@"(?<word>\w+)(?:(?<label>:)|\((?:\s*(?<value>'[^']*'|[^\s')]+))*\s*\))?")]
    private static partial Regex Calls();

    sealed record Values(string[] All, SceneObject Root)
    {
        /// <summary>
        /// No value is empty, as the pattern takes at least one character, so value[0] exists.
        /// </summary>
        IEnumerable<string> Numbers => All.Where(static value => value[0] is '-' or >= '0' and <= '9');

        /// <summary>
        /// Only a number with a point counts: a delay of 2 seconds must be written 2.0, or the
        /// action gets 0.
        /// </summary>
        public float? Float => Numbers.FirstOrDefault(static value => value.Contains('.')) is { } number ? Parse(number) : null;
        public float Pitch => Marked("pitch=").Select(Parse).FirstOrDefault(1);
        public SceneObject? Node => Nodes.FirstOrDefault();
        /// <summary>
        /// Each use looks up all the names again, and Node does so too, so one missing node fails
        /// the whole call.
        /// </summary>
        public SceneObject[] Nodes => [.. Marked("@").Select(name => Root.Find(name) ?? throw new FormatException($"there is no node \"{name}\""))];

        public int Int(int index) => int.Parse(Numbers.Where(static value => !value.Contains('.')).ElementAtOrDefault(index) ?? "0", CultureInfo.InvariantCulture);
        /// <summary>
        /// Marked has cut the opening quote; the range cuts the closing one.
        /// </summary>
        public string Text(int index) => Marked("'").ElementAtOrDefault(index)?[..^1] ?? "";

        IEnumerable<string> Marked(string mark) => All.Where(value => value.StartsWith(mark, StringComparison.Ordinal)).Select(value => value[mark.Length..]);
        static float Parse(string number) => float.Parse(number, CultureInfo.InvariantCulture);
    }
}
