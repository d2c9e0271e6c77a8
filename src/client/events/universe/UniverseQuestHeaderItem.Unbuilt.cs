/*
 * Offers the calls of a town's anomaly group without building one: Create gives null, and
 * Initialize and SetCondition only call Log.Unbuilt.
 */
namespace Veylorn;

/// <summary>The one group of a town's anomalies.</summary>
[Unbuilt("the group and its rows")]
public sealed partial class UniverseQuestHeaderItem : QuestHeaderItem
{
    public static UniverseQuestHeaderItem? Create(SceneObject parent) => null;
    public void Initialize(SceneObject owner, QuestHeaderData data, MapTextureManager texManager, CardResourceManager resourceManager, Texture? dummyIcon, bool isXwr) => Log.Unbuilt();
    public void SetCondition() => Log.Unbuilt();
}
