/*
 * Ends a commanded move's controller: ExitController calls exit() before it clears the field,
 * while DropControllers clears both fields without that call.
 */
namespace Veylorn;

public sealed partial class CharaBehavior
{
    public sealed partial class cPCommandParam
    {
        public PcommandCtrlBase? _CtrlBase;
        public bhSkillUtil.PCommand_FreeJumpParam? _freejumpParam;

        public void ExitController()
        {
            if (_CtrlBase)
                _CtrlBase.exit();
            _CtrlBase = null;
        }

        partial void DropControllers() => (_CtrlBase, _freejumpParam) = (null, null);
    }
}
