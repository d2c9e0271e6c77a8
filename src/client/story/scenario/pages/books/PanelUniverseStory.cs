namespace Veylorn;

/// <summary>The anomalies that the player has set right.</summary>
public sealed class PanelUniverseStory() : PanelBookStory(daQuest.UniverseQuestName, BOOK_TYPE.UNIVERSE, Traits.Secret | Traits.Shortcut);
