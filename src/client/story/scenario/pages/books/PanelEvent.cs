namespace Veylorn;

/// <summary>The stories of past events, by year.</summary>
public sealed class PanelEvent() : PanelBookStory("活動任務", BOOK_TYPE.EVENT, Traits.NewestFirst | Traits.YearLabels);
