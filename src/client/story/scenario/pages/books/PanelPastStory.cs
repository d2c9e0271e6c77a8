namespace Veylorn;

/// <summary>What happened before the story began.</summary>
public sealed class PanelPastStory() : PanelBookStory("傳承篇", BOOK_TYPE.PAST, Traits.Numbered);
