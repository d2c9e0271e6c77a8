using System.Globalization;

namespace Veylorn;

public sealed partial class EventParser
{
    /// <summary>A named section of a script.</summary>
    public sealed class QuestData(string tag)
    {
        public readonly string _tag = tag;
        public readonly List<EventItem> _eventList = [];

        public void AddEvent(EventItem line) => _eventList.Add(line);
    }

    /// <summary>One line: somebody's words, or a command with its argument in their place.</summary>
    /// <param name="_charaNickName">The speaker, "null" for the narrator, or a keyword.</param>
    public readonly record struct EventItem(
        int _charaID, string _charaNickName, string _dialog, CharaPosType _charaPosType, Window_CommandType _windowType, string _voice = "")
    {
        public string[] Arguments => _dialog.Split(':');

        /// <summary>The first argument that is a number.</summary>
        public float GetSpeed(float absent)
        {
            foreach (var argument in Arguments)
                if (IsNumber(argument, out float seconds))
                    return Math.Clamp(seconds, 0, LongestPause);
            return absent;
        }
    }

    /// <summary>In seconds. A slip in a script must not hold the reader for good.</summary>
    public const float LongestPause = 30;

    public static bool IsNumber(string text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    public static bool IsNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);
}
