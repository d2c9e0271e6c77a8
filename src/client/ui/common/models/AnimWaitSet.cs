namespace Veylorn;

/// <summary>Poses a node as a clip has it at some second.</summary>
public sealed class AnimWaitSet : Component
{
    Clip? _animationClip;
    [Ui(Optional = true)] SceneObject? _animationTopNode;
    float _motionSec;

    protected override void OnCreate()
    {
        if (_animationClip is null || !_animationTopNode)
            return;
        var player = _animationTopNode.GetOrAdd<ClipPlayer>();
        player.PlayAutomatically = false;
        player.AddClip(_animationClip);
        player.Sample(_animationClip.Name, _motionSec);
    }
}
