namespace Veylorn;

/// <summary>
/// Offers the ways to refill what an action needs. What the player chooses goes to the owner as a message, and the
/// owner does it.
/// </summary>
[Unbuilt("the offers")]
public sealed partial class PanelRecoverSelect : Component
{
    public enum ItemUseType { Normal, Raid, Conquest, Uzu, Tower, TowerTicket, Sortie, NewRaidSoul, Max }

    public enum RecoverApItem { Use_Stone, Use_Stamina_01, Use_Stamina_03, Use_AdReward, Use_AdRewardS }
    public enum RecoverSoulItem { Use_Stone, Use_Guts_01, Use_Guts_02, Max }
    public enum RecoverChallengeKeyItem { Use_Stone, Use_ChallengeRecover, Max }

    /// <summary>How many AP slices the player chose.</summary>
    public int reqNum { get; private set; }

    public bool IsDispWindow => false;

    public static PanelRecoverSelect? Create(SceneObject? parent) =>
        parent ? Resources.Instantiate<PanelRecoverSelect>("2D/Prefab/Map/Panel_RecoverSelect", parent) : null;

    SceneObject? _owner;

    public void Initialize(SceneObject owner) => _owner = owner;

    public void BringIn(ItemUseType type, int useVal, Action<bool>? finishCallback) => StartRoutine(GiveUp(type));

    IEnumerator GiveUp(ItemUseType type)
    {
        yield return null;
        _owner?.Send(type == ItemUseType.Normal ? "RecoverAPCancel" : type == ItemUseType.Uzu ? "RecoverChallengeKeyCancel" : "RecoverSoulCancel");
    }
}
