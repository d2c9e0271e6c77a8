/*
 * Pairs a buff type with its value and leaves the texts for both to daStoryBuff.
 */
namespace Veylorn;

/// <summary>A lasting bonus that the story gave the player.</summary>
public sealed class PlayerBuffData
{
    public PlayerBuffType id;
    public int val;

    public PlayerBuffData() { }
    public PlayerBuffData(PlayerBuffType id, int val) => (this.id, this.val) = (id, val);

    public PlayerBuffData DeepCopy() => new(id, val);
    public string GetTypeString() => daStoryBuff.GetTypeString((int)id);
    public string GetValueString() => daStoryBuff.GetValueString((int)id, val);
}

/// <summary>
/// MAX only closes the range: GetPlayerBuffList takes the types below it, so a new one belongs
/// before it.
/// </summary>
public enum PlayerBuffType { RANK_EXP = 1, AP_MAX, FRIEND_MAX, MAX }
