/*
 * Answers the calls of a list row without building one: Create gives null, so callers must cope
 * with having no row, and the setters just log.
 */
namespace Veylorn;

/// <summary>A time attack in the prison casino's list.</summary>
[Unbuilt("the row")]
public sealed partial class TimeAttackListItem : Component
{
    public static TimeAttackListItem? Create(SceneObject parent) => null;
    public void InitTimeAttackItem(MapTextureManager texManager, SceneObject parent, TimeAttackData data, int difficultyKind) => Log.Unbuilt();
    public bool SetMissionClearEffect() => false;
    public void SetMissionIcon() => Log.Unbuilt();
    public void DestroyItem() => Object.Destroy();
}
