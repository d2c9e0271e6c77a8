using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>
/// A player who thinks better of it: sets out for one thing after another, and leaves each on the threshold. What was left may not
/// come back, so each way must end in what was tapped on it, whatever lay before.
/// </summary>
/// <param name="folder">Holds the "ways" from a home to what can be entered, the "detours" that lead back to its threshold, and the "exits".</param>
sealed class Waverer(string folder, Random random, Action<string> play)
{
    const string FromAnywhere = " by CloseEvents by 返回 by 首頁 by 地圖";

    /// <summary>Wavers until the game's clock shows so many seconds, and enters the last thing. The game is closed in the middle of it, which gives back what it cost.</summary>
    public void Waver(double until)
    {
        while (true)
        {
            // The last two lines name what the helper selection must show, and what must begin.
            if (Choose("ways") is not [var first, .. var steps, var sight, var entry])
                throw new StageException("A way has at least three lines");
            play(first + FromAnywhere);
            if (random.Next(4) == 0)
            {
                Play([.. steps[..random.Next(steps.Length)], "wait 1", "back"]);
                continue;
            }
            Play([.. steps, sight]);
            if (random.Next(2) == 0)
                Play([.. Choose("detours"), sight]);
            if (Time.RealNow >= until)
            {
                play(entry);
                return;
            }
            Play(Choose("exits"));
        }
    }

    void Play(string[] steps) => Array.ForEach(steps, play);

    string[] Choose(string kind) => File.ReadAllLines(random.GetItems(Directory.GetFiles(Path.Combine(folder, kind)).Order(StringComparer.Ordinal).ToArray(), 1)[0]);
}
