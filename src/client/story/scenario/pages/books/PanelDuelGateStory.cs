namespace Veylorn;

/// <summary>What the player has seen at the duel gate.</summary>
public sealed class PanelDuelGateStory() : PanelBookStory("鬥爭之門", BOOK_TYPE.DUELGATE, Traits.Secret | Traits.Shortcut);
