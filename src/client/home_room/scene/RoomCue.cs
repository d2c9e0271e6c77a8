namespace Veylorn;

/// <summary>The sounds with which the room answers a finger.</summary>
static class RoomCue
{
    public static void Play(string cue) => SoundManager.GetSePlayer().PlaySE(cue);
    public static void Touch() => Play("SE_TOUCH");
    public static void Cancel() => Play("SE_CANCEL");
    public static void Fix() => Play("SE_FIX");
}
