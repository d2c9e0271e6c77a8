namespace Veylorn;

/// <summary>What the lesson on strengthening points at and waits for in its screen.</summary>
public interface IComposeLesson
{
    PanelCardList CardList { get; }

    SceneObject GetBaseFrameObj();
    SceneObject GetExecBtnObj();
    SceneObject? GetResourceItem(int index);
    bool IsResourceSelected();
}
