namespace Veylorn;

/// <summary>The roads by which the companions came to the hero.</summary>
public sealed class PanelTrajectoryStory() : PanelBookStory("絆之軌跡", BOOK_TYPE.TRAJECTORY, Traits.Numbered);
