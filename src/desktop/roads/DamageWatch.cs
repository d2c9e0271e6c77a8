using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>
/// The game may complain about damaged answers, but not without end. None may break what reads it, nor keep the player waiting for good.
/// </summary>
sealed class DamageWatch
{
    const int MostRepeats = 100;
    const float LongestWait = 120;

    /// <summary>The way to the title, and the refusal of an answer.</summary>
    static readonly string[] Expected = [nameof(ReturnToTitleException), nameof(InvalidDataException)];

    readonly Dictionary<string, int> _complaints = [];
    float _waited;

    /// <summary>Takes a frame's error lines, which would end the road.</summary>
    /// <param name="isServed">Answers and files may arrive.</param>
    public void Check(Stage stage, bool isServed)
    {
        foreach (var line in stage.Errors)
        {
            if (line.Contains("Exception: ") && !Expected.Any(line.Contains))
                throw stage.Fail($"Damage broke something: {line}");
            _complaints[line] = _complaints.GetValueOrDefault(line) + 1;
            if (_complaints[line] > MostRepeats)
                throw stage.Fail($"The same line comes again and again: {line}");
        }
        stage.Errors.Clear();

        if (SystemWindow.isWindowExist() || !SequenceManager.GetBlockFlag() && SequenceManager.IsTransitionStateNone())
            _waited = 0;
        else if (isServed)
        {
            _waited += Time.RealDelta;
            if (_waited > LongestWait)
                throw stage.Fail($"The player has waited for {LongestWait} seconds");
        }
    }
}
