namespace Veylorn;

public sealed partial class daTeacher
{
}
