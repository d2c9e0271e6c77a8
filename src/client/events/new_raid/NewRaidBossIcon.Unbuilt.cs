/*
 * Holds the icon's shared count-up effect; Initialize only writes a log entry.
 */
namespace Veylorn;

[Unbuilt("the icon")]
public sealed partial class NewRaidBossIcon : Component
{
    public static readonly PointAddEffect<NewRaidBossIcon> PointAdd = new();

    public void Initialize(SceneObject owner, Action tapped, bool isHome, bool isFirstMap) => Log.Unbuilt();
}
