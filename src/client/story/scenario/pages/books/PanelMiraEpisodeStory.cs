namespace Veylorn;

/// <summary>The heroine's reports.</summary>
public sealed class PanelMiraEpisodeStory() : PanelBookStory(daQuest.MiraEpisodeName, BOOK_TYPE.MIRAEPISODE, Traits.Numbered);
