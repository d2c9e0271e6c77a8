namespace Veylorn;

/// <summary>How often the player has used what a watched advertisement gives.</summary>
public sealed class daAdreward
{
    public daAdrewardGacha Gacha { get; } = new();
    public daAdrewardRecoverAP RecoverAP { get; } = new();

    public void AllClear()
    {
        Gacha.Clear();
        RecoverAP.Clear();
    }
}
