namespace Veylorn;

/// <summary>The secret quests that the player has found.</summary>
public sealed class PanelSecretStory() : PanelBookStory(daQuest.SecretQuestName, BOOK_TYPE.SECRET, Traits.Secret);
