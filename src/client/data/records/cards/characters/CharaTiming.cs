/*
 * Tests two separate character lists against one shared release time.
 */
namespace Veylorn;

/// <summary>Characters that stay hidden until a release time.</summary>
public sealed class CharaTiming
{
    [JsonKey("end_time")] public int ReleaseTime;
    [JsonKey("frame_cids")] int[]? _frameCids;
    [JsonKey("comment_cids")] int[]? _talkCids;

    /// <summary>
    /// At ReleaseTime itself the character already shows; a missing list hides nobody.
    /// </summary>
    public bool IsHideFrame(int charaId, int time) => time < ReleaseTime && _frameCids?.Contains(charaId) == true;
    public bool IsHideTalk(int charaId, int time) => time < ReleaseTime && _talkCids?.Contains(charaId) == true;
}
