namespace Veylorn;

/// <summary>A quest's type: the position of its list in the quest table.</summary>
public enum QuestType
{
    None = -1,
    Chara,
    Campaign,
    Main,
    Other,
    Free,
    Sub,
    Event,
    Side,
    Speedrun,
    Secret,
    Universe,
    XwrUniverse,
    Max,
}

/// <summary>Where a quest is played: at a place or on the route between two.</summary>
public enum QuestKind { Place, Route }

public enum QuestKindPrm { Drama, Free, Battle }
