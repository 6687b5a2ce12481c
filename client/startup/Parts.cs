using Microsoft.Extensions.DependencyInjection;

namespace client;

/// <summary>How every feature adds what it is made of.</summary>
public static class Parts
{
    private static readonly Type[] LISTENERS =
    [
        typeof(UpdateListener), typeof(FixedTickListener), typeof(LateFrameListener), typeof(OrientationChangeListener), typeof(ApplicationFocusListener),
    ];

    /// <summary>
    /// Exists once and is made when it is first needed. Whoever asks for all of a kind (menus, watchers of tables or missions,
    /// processors of messages) gets it, too: for every interface and abstract class that it has.
    /// </summary>
    /// <param name="key">Under which the <see cref="UpdateScript"/> calls it; a part that listens must have one. Menus have their own.</param>
    /// <param name="fixedTickKey">If that is another one.</param>
    public static IServiceCollection part<T>(this IServiceCollection services, string? key = null, string? fixedTickKey = null) where T : class =>
        add(services, typeof(T), key, fixedTickKey);

    // not generic: making the same code anew for every part would slow down the start
    private static IServiceCollection add(IServiceCollection services, Type part, string? key, string? fixedTickKey)
    {
        services.AddSingleton(part);
        Func<IServiceProvider, object> find = client => client.GetRequiredService(part);
        bool listens = false;
        foreach (Type kind in kindsOf(part))
        {
            if (LISTENERS.Contains(kind))
            {
                listens = true;
            }
            else
            {
                services.AddSingleton(kind, find);
            }
        }
        if (key != null)
        {
            services.AddSingleton(client => new Listener(key, find(client), fixedTickKey));
        }
        else if (listens && !part.IsAssignableTo(typeof(Menu)))
        {
            throw new InvalidOperationException($"{part.Name} listens, but has no key under which it is called");
        }
        return services;
    }

    private static IEnumerable<Type> kindsOf(Type part)
    {
        for (Type? general = part.BaseType; general is { IsAbstract: true }; general = general.BaseType)
        {
            yield return general;
        }
        foreach (Type role in part.GetInterfaces())
        {
            // not what .NET asks of it
            if (role.Assembly != typeof(object).Assembly)
            {
                yield return role;
            }
        }
    }
}
