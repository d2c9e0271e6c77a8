namespace Veylorn;

/// <summary>How challenge keys are given and refilled.</summary>
public sealed class UzuMasterConst
{
    public int uzu_key_init, uzu_key_max, uzu_key_recover_1day, uzu_key_recover_item, uzu_key_recover_use;
    /// <summary>Seconds after the start of the day at which keys are refilled.</summary>
    public int uzu_key_update_time;
}
