namespace Veylorn.Server;

public static class Program
{
    public static void Main() => Console.WriteLine("veylorn-server");
}
