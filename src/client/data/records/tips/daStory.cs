/*
 * Looks up a story's text by section and chapter in the records last read from a data dictionary.
 */
namespace Veylorn;

/// <summary>What happened so far, for each chapter of the story.</summary>
public sealed class daStory
{
    public StoryData[]? storyList;

    public void clear() => storyList = null;

    /// <summary>
    /// Data without a "story" list leaves the held records as they are.
    /// </summary>
    public void ToObject(Dictionary<string, object?> data) =>
        storyList = data.GetValueOrDefault("story") is List<object?> stories ? Json.ToRecords<StoryData>(stories) : storyList;

    /// <summary>
    /// The first match wins; no list or no match gives "".
    /// </summary>
    public string GetText(int section, int chapter) =>
        storyList?.FirstOrDefault(story => story.section == section && story.chapter == chapter)?.text ?? "";
}

public sealed class StoryData
{
    public int section, chapter;
    public string text = "";
}
