namespace Veylorn;

/// <summary>The events with guests from other worlds.</summary>
public sealed class PanelCollaboration() : PanelBookStory("合作任務", BOOK_TYPE.COLLABO, Traits.NewestFirst);
