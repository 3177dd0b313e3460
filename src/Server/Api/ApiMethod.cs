using System.Reflection;

namespace Quorvel.Server.Api;

/// <summary>
/// Marks the handler of an endpoint. What it needs follows from its parameter: none runs without the database,
/// <see cref="Call"/> is open to everybody, <see cref="AccountCall"/> needs a sign-in, <see cref="PlayerCall"/> a player too.
/// Its result is the reply's "ret".
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class GetAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>As <see cref="GetAttribute"/>, for a POST. Every POST that needs a sign-in is signed with its key.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PostAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>An endpoint's handler, found by its name.</summary>
public sealed class ApiMethod
{
    private static readonly Dictionary<(string Verb, string Name), ApiMethod> Methods = FindAll();

    private readonly MethodInfo _handler;

    private ApiMethod(string name, bool isPost, MethodInfo handler)
    {
        _handler = handler;
        var caller = handler.GetParameters().SingleOrDefault()?.ParameterType;
        Name = name;
        NeedsRecords = caller is not null;
        NeedsSession = caller?.IsAssignableTo(typeof(AccountCall)) ?? false;
        NeedsPlayer = caller == typeof(PlayerCall);
        IsSigned = isPost && NeedsSession;
    }

    public string Name { get; }

    public bool NeedsRecords { get; }

    public bool NeedsSession { get; }

    public bool NeedsPlayer { get; }

    public bool IsSigned { get; }

    public static ApiMethod? Find(string verb, string name) => Methods.GetValueOrDefault((verb, name));

    public object? Run(Call? call) =>
        _handler.Invoke(null, BindingFlags.DoNotWrapExceptions, null, call is null ? [] : [call], null);

    private static Dictionary<(string, string), ApiMethod> FindAll()
    {
        var methods = new Dictionary<(string, string), ApiMethod>();
        foreach (var handler in typeof(ApiMethod).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)))
        {
            if (handler.GetCustomAttribute<GetAttribute>() is { Name: var get })
            {
                methods.Add((HttpMethods.Get, get), new ApiMethod(get, isPost: false, handler));
            }

            if (handler.GetCustomAttribute<PostAttribute>() is { Name: var post })
            {
                methods.Add((HttpMethods.Post, post), new ApiMethod(post, isPost: true, handler));
            }
        }

        return methods;
    }
}
