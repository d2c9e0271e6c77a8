/*
 * Adds the stored result of a raid to its quest list: the points and, when there is one, the
 * closing text.
 */
namespace Veylorn;

/// <summary>The record of past raids.</summary>
public sealed class PanelNewRaidScenario() : EventRecordPage("脅敵襲來活動", BOOK_TYPE.NEW_RAID, Traits.NewestFirst | Traits.YearLabels | Traits.AsSent)
{
    protected override void CreateQuestList(BookData book)
    {
        base.CreateQuestList(book);
        var result = DataManager.newRaid.GetPastResult(book.id);
        SetResult(result is null ? null : new() { point = result.smash_point });
        // A missing result or an empty text leaves the digest alone.
        if (result?.text is { Length: > 0 } closing)
            _digest.SetStoryDigest(closing, namesHero: true);
    }
}
