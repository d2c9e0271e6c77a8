/*
 * Shows its items one at a time in an endless loop. SetParams fills the two items, and PlayStart
 * begins the loop in Alternate, which waits for the tweens of FriendSwitchInfoItem.
 */
namespace Veylorn;

/// <summary>Shows a player's rank and the level of their power by turns.</summary>
public sealed class FriendSwitchInfo : Component
{
    public enum Mode { Rank, VeySkill, Max }

    const float FirstSeconds = 3, Seconds = 2;

    /// <summary>By <see cref="Mode"/>.</summary>
    [Ui] FriendSwitchInfoItem[] _infoItems;

    /// <summary>
    /// A rank of 0 or less blanks its item, while a power level of 0 still counts and only a
    /// negative one blanks. A blank item keeps its turn in the loop.
    /// </summary>
    public void SetParams(int rank, int powerLevel)
    {
        _infoItems[(int)Mode.Rank].SetMessage(rank > 0 ? $"{rank}" : null);
        _infoItems[(int)Mode.VeySkill].SetMessage(powerLevel >= 0 ? $"Veylornの力Lv.{powerLevel}" : null);
    }

    public void PlayStart()
    {
        // Without this a second PlayStart would leave two loops switching the same items against
        // each other.
        StopAllRoutines();
        StartRoutine(Alternate());
    }

    IEnumerator Alternate()
    {
        for (var turn = 0; ; turn++)
        {
            // The remainder wraps the turns: with two items, turns 0, 1, 2 show items 0, 1, 0. An
            // empty array would divide by zero.
            var shown = _infoItems[turn % _infoItems.Length];
            foreach (var item in _infoItems)
                item.Object.Active = item == shown;
            yield return shown.PlayTweenIn();
            yield return Wait.Seconds(turn == 0 ? FirstSeconds : Seconds);
            yield return shown.PlayTweenOut();
        }
    }
}
