namespace Veylorn;

[Unbuilt("the events of clips")]
public sealed partial class CharaMotionEvent : Component;
