namespace Veylorn;

/// <summary>The great battles.</summary>
public sealed class PanelGrandSagaStory() : PanelBookStory(daQuest.GrandSagaName, BOOK_TYPE.GRANDSAGA, Traits.Numbered);
