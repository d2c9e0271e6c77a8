namespace Veylorn;

/// <summary>Takes the events in the clips of a body that a menu shows.</summary>
[Unbuilt("sounds, effects, and passages that repeat")]
public sealed class CharaInfoMotionEvent : Component
{
    static readonly string[] Holders = ["head", "spine", "pelvis", "l_arm", "r_arm", "l_leg", "r_leg"];

    ICharaMotionEvent? _motionEvent;
    SceneObject[] _appendCheckList = [];

    public void Initialize(ICharaMotionEvent owner)
    {
        _motionEvent = owner;
        _appendCheckList = [.. Holders.Select(name => CharacterFactory.getNodeFromName(name, Object)).OfType<SceneObject>()];
    }

    /// <summary>Another motion begins: what the last one showed on the body goes.</summary>
    public void resetParameter()
    {
        foreach (var node in _appendCheckList)
            foreach (var prop in node.Child("append")?.Children ?? [])
                prop.Active = false;
    }

    /// <param name="option">The motion's name in square brackets.</param>
    public void GoTime0(string option) => _motionEvent?.setMotionGoTime(option.Trim('[', ']'), 0);
}
