using System.Text.RegularExpressions;

namespace Veylorn;

/// <summary>A line that is typed out piece by piece, with its colour marks and readings whole at every moment.</summary>
public sealed partial class DramaText(string text)
{
    public const string HeroMark = "※※※※※※";
    const string Exclaiming = "？！…—";

    int _currentOffset;

    public string Whole => text;
    public string Shown { get; private set; } = "";
    public bool IsComplete => _currentOffset >= text.Length;

    /// <summary>What stands for <see cref="HeroMark"/>.</summary>
    public static string HeroName(string withoutPlayer = "プレーヤー名") =>
        DataManager.user.player is not { } player ? withoutPlayer : string.IsNullOrEmpty(player.heroName) ? "●●●●●●" : player.heroName;

    /// <summary>On the clock of <see cref="Time.RealNow"/>: if no piece has come by then, nothing is being typed.</summary>
    public static double NextPieceBy { get; private set; }

    public void Complete() => (_currentOffset, Shown, NextPieceBy) = (text.Length, text, 0);

    /// <summary>Shows the next piece, and answers how many seconds the reader rests on it.</summary>
    /// <param name="pauses">Longer at punctuation.</param>
    public float Step(float wait, bool pauses)
    {
        if (IsComplete)
            return 0;
        var mark = ColorMark().Match(text, _currentOffset);
        var letter = text[_currentOffset];
        _currentOffset += mark.Success ? mark.Length : char.IsSurrogatePair(text, _currentOffset) ? 2 : EventPlayer.MsgAddNum;
        var next = IsComplete ? '\n' : text[_currentOffset];
        if (!IsComplete && next == '\n')
            _currentOffset++;
        var shown = text[.._currentOffset];
        EventPlayer.rubiTextUpdate(text, ref _currentOffset, ref shown);
        Shown = IsComplete ? text : shown;
        var rest = mark.Success ? 0 : pauses ? GetWaitTime(letter, next, wait) : wait;
        NextPieceBy = IsComplete ? 0 : Time.RealNow + rest + 2 / Time.FramesPerSecond;
        return rest;
    }

    static float GetWaitTime(char letter, char next, float wait) => letter switch
    {
        '、' => 0.15f,
        '。' => next == '\n' ? 0.3f : 0.2f,
        _ when !Exclaiming.Contains(letter) => wait,
        _ when next == '\n' => 0.3f,
        _ => Exclaiming.Contains(next) || next == '）' ? wait : 0.2f,
    };

    [GeneratedRegex(@"\G\[(-|[0-9A-Fa-f]{6})\]")]
    private static partial Regex ColorMark();
}
