/*
 * Lets a caller pass through the quest and boss windows without a stop: Create puts an object with
 * the component under the parent, and Open reports the closing at once. SetInfo leaves the display
 * unchanged.
 */
namespace Veylorn;

[Unbuilt("the chosen attack, as the quest's bar shows it")]
public sealed partial class BossAttackTypeInformation : Component
{
    public void SetInfo(daNewRaid.AttackType attackType, int useSoul) { }
}

[Unbuilt("the window")]
public sealed partial class BossQuestDetailWindow : Component
{
    public static BossQuestDetailWindow? Create(SceneObject parent) => new SceneObject("BossQuestDetailWindow", parent).Add<BossQuestDetailWindow>();
    /// <summary>
    /// The callback runs inside Open, so anything it relies on has to be set before the call.
    /// </summary>
    public void Open(SceneObject owner, CardResourceManager cards, QuestDigest quest, Action closed) => closed();
    public void Dismiss(bool destroy) => Object.Destroy();
}

[Unbuilt("the window")]
public sealed partial class AngerBossInfoWindow : Component
{
    public static AngerBossInfoWindow? Create(SceneObject parent) => new SceneObject("AngerBossInfoWindow", parent).Add<AngerBossInfoWindow>();
    /// <summary>
    /// Here too closed runs before Open returns.
    /// </summary>
    public void Open(CardResourceManager cards, NewRaidQuestInfo boss, Action closed) => closed();
    public void Dismiss(bool destroy) => Object.Destroy();
}
